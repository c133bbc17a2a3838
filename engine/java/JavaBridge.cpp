/*
 * Carries calls to static Java methods and their results between native values and JNI.
 * callStatic() goes to callJava() once a runtime is set, otherwise to the table filled by
 * answer(). callJava() reads the argument types from the signature, converts each value, lets
 * invoke() pick the JNI call by the return type, and clears exceptions before it returns. Whatever
 * fails on the way ends as an empty Value, which the template in the header turns into the
 * caller's fallback.
 */
#include "java/JavaBridge.h"

#include <jni.h>

#include <map>
#include <utility>

#include "base/Log.h"
#include "base/Utf8.h"

namespace javaBridge {
namespace {

JavaVM* runtime = nullptr;

// Built at the first use, so that answers can be entered even while other static objects are still
// being set up.
std::map<std::pair<std::string, std::string>, Answer>& answers() {
    static std::map<std::pair<std::string, std::string>, Answer> table;
    return table;
}

// The calling thread's environment. Threads that Java does not know yet are introduced for good.
JNIEnv* environment() {
    void* found = nullptr;
    if (runtime->GetEnv(&found, JNI_VERSION_1_6) == JNI_OK) return static_cast<JNIEnv*>(found);
    // Attached as a daemon, the thread does not hold up the end of the Java runtime. The result is
    // null if attaching fails.
    return runtime->AttachCurrentThreadAsDaemon(&found, nullptr) == JNI_OK ? static_cast<JNIEnv*>(found) : nullptr;
}

// Java's own UTF-8 differs beyond the basic plane, so texts travel as UTF-16. Its pairs begin at 0xD800 and count from
// 0x10000 on, which makes 0xD7C0.
jstring toJava(JNIEnv* java, const std::string& text) {
    std::u16string units;
    for (char32_t c : utf8::decode(text)) {
        if (c >= 0x10000) {
            // U+1F600 shows the sum: shifted by 10 it is 0x7D, giving 0xD83D, and its low ten bits
            // 0x200 give 0xDE00.
            units += char16_t(0xD7C0 + (c >> 10));
            units += char16_t(0xDC00 + (c & 0x3FF));
        } else {
            units += char16_t(c);
        }
    }
    return java->NewString(reinterpret_cast<const jchar*>(units.data()), jsize(units.size()));
}

// Casts whatever number or bool is held, so an integer 3 can fill a float parameter. A text or an
// empty value counts as zero.
template <class T>
T number(const Value& value) {
    return std::visit(
        [](const auto& held) -> T {
            if constexpr (std::is_arithmetic_v<std::decay_t<decltype(held)>>)
                return T(held);
            else
                return T();
        },
        value);
}

// One argument as the signature wants it; `kind` is the first letter of its type.
jvalue convert(JNIEnv* java, char kind, const Value& value) {
    jvalue result{};
    switch (kind) {
        case 'Z':
            result.z = number<bool>(value);
            break;
        case 'I':
            result.i = number<jint>(value);
            break;
        case 'J':
            result.j = number<jlong>(value);
            break;
        case 'F':
            result.f = number<jfloat>(value);
            break;
        case 'D':
            result.d = number<jdouble>(value);
            break;
        default:
            // Other letters are taken for objects, and of these only texts are converted.
            if (auto* text = std::get_if<std::string>(&value)) result.l = toJava(java, *text);
    }
    return result;
}

// The types of the arguments, a letter each.
std::string kinds(const std::string& signature) {
    // "(ILjava/lang/String;Z)V" gives "ILZ": at the L the walk jumps to the semicolon, so the
    // letters of the class name are not counted.
    std::string found;
    for (std::size_t at = 1; at < signature.size() && signature[at] != ')'; ++at) {
        found += signature[at];
        if (signature[at] == 'L') at = signature.find(';', at);
        // Without this an unclosed class name would wrap the index round to 0 and start the walk
        // over.
        if (at == std::string::npos) break;
    }
    return found;
}

Value invoke(JNIEnv* java, jclass owner, jmethodID method, char kind, const jvalue* arguments) {
    switch (kind) {
        case 'V':
            java->CallStaticVoidMethodA(owner, method, arguments);
            return {};
        case 'Z':
            return bool(java->CallStaticBooleanMethodA(owner, method, arguments));
        case 'I':
            return std::int32_t(java->CallStaticIntMethodA(owner, method, arguments));
        case 'J':
            return std::int64_t(java->CallStaticLongMethodA(owner, method, arguments));
        case 'F':
            return float(java->CallStaticFloatMethodA(owner, method, arguments));
        case 'D':
            return double(java->CallStaticDoubleMethodA(owner, method, arguments));
        default:
            break;
    }
    // Return types without a case above are read as a Java string, so a signature passed in here
    // must return one.
    jobject text = java->CallStaticObjectMethodA(owner, method, arguments);
    if (!text || java->ExceptionCheck()) return {};
    return toText(java, text);
}

Value callJava(const std::string& className, const std::string& method, const std::string& signature,
               const Arguments& arguments) {
    JNIEnv* java = environment();
    const std::string wanted = kinds(signature);
    // The counts must agree, since the loop below indexes both lists. The frame is pushed last, so
    // that an early return leaves none to pop. It has room for a reference per argument and a few
    // more, and frees them even on attached threads, which do not return to Java.
    if (!java || wanted.size() != arguments.size() || java->PushLocalFrame(jint(arguments.size() + 4)) != 0) return {};

    Value result;
    jclass owner = java->FindClass(className.c_str());
    // A class that was not found has left an exception pending, so the method is not looked up.
    jmethodID found = owner ? java->GetStaticMethodID(owner, method.c_str(), signature.c_str()) : nullptr;
    if (found) {
        std::vector<jvalue> converted;
        for (std::size_t i = 0; i < wanted.size(); ++i) converted.push_back(convert(java, wanted[i], arguments[i]));
        // The letter after the bracket is the return type: in "()V" the bracket is at 1 and the V
        // at 2.
        result = invoke(java, owner, found, signature[signature.find(')') + 1], converted.data());
    }
    // A missing method is an exception too, and no call works while one is pending.
    if (java->ExceptionCheck()) {
        java->ExceptionClear();
        // What a call returns after throwing means nothing, so it is dropped.
        result = {};
        logLine("No answer from Java to %s.%s", className.c_str(), method.c_str());
    }
    // The result is a native value by now and needs none of the references released here.
    java->PopLocalFrame(nullptr);
    return result;
}

}  // namespace

Value callStatic(const std::string& className, const std::string& method, const std::string& signature,
                 const Arguments& arguments) {
    if (runtime) return callJava(className, method, signature, arguments);
    auto found = answers().find({className, method});
    return found == answers().end() ? Value() : found->second(arguments);
}

Answer answer(const std::string& className, const std::string& method, Answer function) {
    // Where there was no answer yet, the lookup creates an empty one, and that is given back.
    return std::exchange(answers()[{className, method}], std::move(function));
}

void setRuntime(void* javaVm) {
    runtime = static_cast<JavaVM*>(javaVm);
}
bool hasRuntime() {
    return runtime != nullptr;
}

std::string toText(void* environment, void* javaString) {
    if (!javaString) return {};
    auto* java = static_cast<JNIEnv*>(environment);
    auto* string = static_cast<jstring>(javaString);
    std::u16string units(std::size_t(java->GetStringLength(string)), 0);
    java->GetStringRegion(string, 0, jsize(units.size()), reinterpret_cast<jchar*>(units.data()));
    std::string text;
    for (std::size_t i = 0; i < units.size(); ++i) {
        char32_t c = units[i];
        // A complete pair is joined and its second half skipped: 0xD83D and 0xDE00 give 0x7D
        // shifted by 10 plus 0x200, which is U+1F600. A half without its partner becomes U+FFFD.
        const bool leads = c >= 0xD800 && c < 0xDC00;
        if (leads && i + 1 < units.size() && units[i + 1] >= 0xDC00 && units[i + 1] < 0xE000)
            c = ((c - 0xD7C0) << 10) + (units[++i] - 0xDC00);
        else if (c >= 0xD800 && c < 0xE000)
            c = 0xFFFD;
        utf8::append(text, c);
    }
    return text;
}

}  // namespace javaBridge

// The Java runtime calls this on loading the library; the version returned is the one
// environment() asks for.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*) {
    javaBridge::setRuntime(vm);
    return JNI_VERSION_1_6;
}
