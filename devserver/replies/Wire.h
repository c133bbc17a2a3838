#pragma once
#include "core/SendRequest.h"
#include "devserver/replies/Reply.h"

namespace replies {

// A body in one line, as the client writes its requests. pushFields adds the entries of a list to it.
//   plain(89, wire(u8(type), u32(seconds), name))
template <class... Fields>
Buffer wire(const Fields&... fields) {
    Buffer body;
    pushFields(body, fields...);
    return body;
}

}  // namespace replies
