/*
 * Gives parsers and scripts a reading position over the body of a message. Parsers work with
 * IPacket, Packet implements it on bytes of its own, and PacketWrapper passes a script's reads on
 * to a packet it merely points to. The reads of one packet share a single position, so fields must
 * be read in the order in which they lie in the body; resetPosition goes back to the start.
 */
#pragma once
#include <cstdint>
#include <string>
#include <utility>

#include "base/Ref.h"
#include "core/Buffer.h"

// Reads the body of a message. Reading past the end gives 0 or an empty text and leaves the position at the end.
class IPacket {
public:
    // The whole body, not what is left of it.
    virtual int getLength() const = 0;
    virtual int getPosition() const = 0;
    // A copy of the whole body, wherever the position stands.
    virtual std::string getBuffer() const = 0;
    virtual std::int8_t readChar() = 0;
    virtual std::uint8_t readByte() = 0;
    virtual std::int16_t readInt16() = 0;
    virtual std::uint16_t readUInt16() = 0;
    virtual std::int32_t readInt() = 0;
    virtual std::uint32_t readUInt() = 0;
    virtual std::uint64_t readUInt64() = 0;
    virtual LuaUInt64 readUInt64ForLua() = 0;
    virtual float readFloat() = 0;
    virtual std::string readString() = 0;
    virtual std::string read(int count) = 0;
    virtual void resetPosition() = 0;

    // True from the start for an empty body.
    bool atEnd() const { return getPosition() >= getLength(); }

protected:
    // Protected and not virtual: nobody can delete a packet through this interface, so its owner
    // has to know the real type.
    ~IPacket() = default;
};

class Packet final : public IPacket {
public:
    Packet() = default;
    explicit Packet(std::string body) : body_(std::move(body)) {}

    int getLength() const override { return int(body_.size()); }
    int getPosition() const override { return position_; }
    std::string getBuffer() const override { return body_; }
    // The cast decides the sign: the byte FF reads as -1 here and as 255 in readByte.
    std::int8_t readChar() override { return std::int8_t(number(1)); }
    std::uint8_t readByte() override { return std::uint8_t(number(1)); }
    std::int16_t readInt16() override { return std::int16_t(number(2)); }
    std::uint16_t readUInt16() override { return std::uint16_t(number(2)); }
    std::int32_t readInt() override { return std::int32_t(number(4)); }
    std::uint32_t readUInt() override { return std::uint32_t(number(4)); }
    std::uint64_t readUInt64() override { return number(8); }
    LuaUInt64 readUInt64ForLua() override;
    float readFloat() override;
    std::string readString() override;
    std::string read(int count) override;
    void resetPosition() override { position_ = 0; }

private:
    // Reads up to 8 bytes into the low end of the value; the public reads cut it to their own
    // width.
    std::uint64_t number(int bytes);

    int position_ = 0;
    std::string body_;
};

// Reads the entries of a list and returns their number. A count from outside never reads on behind the end of the body.
template <class ReadOne>
unsigned readList(IPacket& body, unsigned count, ReadOne readOne) {
    // The end is checked only between entries. With a count of 1000, ten bytes and entries of one
    // 4-byte number, three are read, and the third is 0 because only two bytes were left. The
    // result can thus include a broken last entry. An entry that takes no bytes leaves the count
    // as the only limit.
    unsigned read = 0;
    for (; read < count && !body.atEnd(); ++read) readOne(body);
    return read;
}

// The same reads for scripts. The packet is not owned and may be null.
class PacketWrapper : public Ref {
public:
    // The packet has to outlive its use through the wrapper; runScripts keeps both in the same
    // scope for that.
    explicit PacketWrapper(IPacket* packet = nullptr) : packet_(packet) {}
    IPacket* getPacket() const { return packet_; }

    // Without a packet this and the reads below give 0 or an empty text, just like reads past the
    // end, so a script cannot tell the two apart by the value.
    int getLength() const { return packet_ ? packet_->getLength() : 0; }
    int readChar() { return packet_ ? packet_->readChar() : 0; }
    // The same read under a second name, as with readUInt8: either one moves the position by a
    // byte.
    int readInt8() { return readChar(); }
    int readByte() { return packet_ ? packet_->readByte() : 0; }
    int readUInt8() { return readByte(); }
    int readInt16() { return packet_ ? packet_->readInt16() : 0; }
    int readUInt16() { return packet_ ? packet_->readUInt16() : 0; }
    int readInt32() { return packet_ ? packet_->readInt() : 0; }
    unsigned readUInt32() { return packet_ ? packet_->readUInt() : 0; }
    LuaUInt64 readUInt64() { return packet_ ? packet_->readUInt64ForLua() : LuaUInt64{}; }
    float readFloat() { return packet_ ? packet_->readFloat() : 0; }
    std::string readString() { return packet_ ? packet_->readString() : std::string(); }
    void resetPosition() {
        if (packet_) packet_->resetPosition();
    }

private:
    IPacket* packet_;
};
