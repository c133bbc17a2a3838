// What the web may send, and how much of it.
#include <httplib.h>
#include <openssl/evp.h>
#include <openssl/x509.h>

#include <thread>

#include "core/Digest.h"
#include "core/Zlib.h"
#include "tests/core/Web.h"

namespace {

// A server that nobody has vouched for.
class SelfSignedServer {
public:
    // The key and the certificate are declared before the server, so they exist when it is built
    // from them.
    SelfSignedServer() : server_(certificate_, key_) {
        server_.Get(".*", [this](const httplib::Request&, httplib::Response& response) {
            ++answers;
            response.set_content("{}", "application/json");
        });
        // Bound before the thread starts, so the port is known as soon as the constructor ends.
        port = server_.bind_to_any_port("127.0.0.1");
        thread_ = std::thread([this] { server_.listen_after_bind(); });
        while (!server_.is_running()) std::this_thread::yield();
    }
    ~SelfSignedServer() {
        // Listening has to stop first, or join() would wait forever.
        server_.stop();
        thread_.join();
        X509_free(certificate_);
        EVP_PKEY_free(key_);
    }

    int port;
    std::atomic<int> answers{0};

private:
    static X509* sign(EVP_PKEY* key) {
        X509* certificate = X509_new();
        // Valid from now for an hour, so its dates give no reason to refuse it.
        X509_gmtime_adj(X509_getm_notBefore(certificate), 0);
        X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
        X509_set_pubkey(certificate, key);
        X509_NAME* name = X509_get_subject_name(certificate);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("127.0.0.1"), -1,
                                   -1, 0);
        // Issuer and subject are the same and the key signs itself, so no authority stands behind
        // it. The signature comes last because it covers the fields set before.
        X509_set_issuer_name(certificate, name);
        X509_sign(certificate, key, EVP_sha256());
        return certificate;
    }

    EVP_PKEY* key_ = EVP_EC_gen("P-256");
    X509* certificate_ = sign(key_);
    httplib::SSLServer server_;
    std::thread thread_;
};

struct core_bounds : testing::Test {
    Web web;
};

}  // namespace

TEST_F(core_bounds, AServerWithoutATrustedCertificateIsNotAsked) {
    SelfSignedServer server;
    const std::string address = "https://127.0.0.1:" + std::to_string(server.port) + "/api";
    // Empty until the callback runs, which keeps a request that never ended apart from one that
    // failed.
    std::optional<bool> result;
    Network::sharedNetwork()->requestUrl(address, "", [&](bool done, const std::string&) { result = done; });
    EXPECT_TRUE(web.until([&] { return result.has_value(); }));
    EXPECT_FALSE(*result);
    // The connection is given up during the handshake, before a request reaches the handler.
    EXPECT_EQ(server.answers, 0);
}

TEST_F(core_bounds, AFileIsWhatItsHashSaysAndNoLargerThanTheDeviceBears) {
    // The two kinds of download end in different events, and next() takes whichever comes.
    web.listen({EventType_File, EventType_DataFinish});
    const std::string package(5000, ' '), hash = Md5Util::getDataHash(package), file = web.folder.path + "install.zip";
    const auto fetch = [&](const std::string& body, int listedSize) {
        web.server.on("/install.zip", {body});
        Network::sharedNetwork()->requestData(file, Web::address + "/install.zip", listedSize, hash);
        return web.next().getInt("result");
    };
    // Four MiB beyond the listed 5000 bytes, which fails with 1.
    EXPECT_EQ(fetch(package + std::string(4 << 20, 'x'), int(package.size())), 1);
    // What is left of it must not spoil the next try, whose list is wrong about the size.
    EXPECT_FALSE(isFileExist(file));
    // A listed size of 1 is no obstacle to 5000 bytes: the hash fits, so the result is 0.
    EXPECT_EQ(fetch(package, 1), 0);

    // Little on the line, and more than anybody unpacks
    const std::string table = files::getWritableDirectory() + "a.xml";
    // The limit in MiB and one more, so that unpacking has to stop although few bytes were sent.
    web.server.on("/files/", {oversizedGzip(zlib_util_t::mostBytes / (1 << 20) + 1)});
    Network::sharedNetwork()->requestFile("a.xml", table, "");
    EXPECT_EQ(web.next().getInt("result"), 1);
    // Nothing half unpacked may stay behind, where it could be read as the table.
    EXPECT_FALSE(isFileExist(table));
}
