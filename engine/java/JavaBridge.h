#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <type_traits>
#include <variant>
#include <vector>

// Static methods of the app's Java part. Loaded by a Java runtime the calls go through it; in the desktop program a
// table of native answers stands in. A missing method gives an empty answer, and the caller its fallback.
namespace javaBridge {

using Value = std::variant<std::monostate, bool, std::int32_t, std::int64_t, float, double, std::string>;
using Arguments = std::vector<Value>;
using Answer = std::function<Value(const Arguments&)>;

// The class path with "/", the method's name, and its signature in Java's notation.
Value callStatic(const std::string& className, const std::string& method, const std::string& signature,
                 const Arguments& arguments = {});

template <class T>
T callStatic(const std::string& className, const std::string& method, const std::string& signature,
             const Arguments& arguments, T fallback) {
    Value value = callStatic(className, method, signature, arguments);
    T* result = std::get_if<T>(&value);
    return result ? *result : fallback;
}

// The desktop's answers: class path and method name. Gives back the one that it replaces.
Answer answer(const std::string& className, const std::string& method, Answer function);

// From a Java runtime: its JavaVM, given once when it loads the library.
void setRuntime(void* javaVm);
bool hasRuntime();
// A Java string as UTF-8, also outside the basic plane. Both are of the runtime's own types.
std::string toText(void* environment, void* javaString);

}  // namespace javaBridge
