/*
 * Translates between book items and mind art classes by plain arithmetic over two separate ranges
 * of item ids. An item outside both ranges gives class 0, and the level 1 lookup passes that 0 on.
 */
#include "config/CittaIds.h"

namespace {
// The books of the classes 1 to 210, and those of the later ones from 211.
constexpr unsigned firstBook = 1200, lastBook = 1409, firstLateBook = 21001, lastLateBook = 29999;
constexpr unsigned lateClass = 211;
}  // namespace

unsigned getCittaClassFromItemID(unsigned itemId) {
    if (itemId >= firstBook && itemId <= lastBook) return itemId - firstBook + 1;
    // Item 21001 gives 211, right after 1409, which gives 210.
    if (itemId >= firstLateBook && itemId <= lastLateBook) return itemId - firstLateBook + lateClass;
    return 0;
}

unsigned getItemIDFromCittaID(unsigned cittaId) {
    unsigned cittaClass = getCittaClassFromCittaID(cittaId);
    if (cittaClass < lateClass) return cittaClass + firstBook - 1;
    unsigned book = cittaClass - lateClass + firstLateBook;
    // Class 9209 is the last with a book: 9209 - 211 + 21001 = 29999.
    return book <= lastLateBook ? book : 0;
}

unsigned getCittaIDLevel1FromItemID(unsigned itemId) {
    unsigned cittaClass = getCittaClassFromItemID(itemId);
    return cittaClass ? cittaClass * 100 + 1 : 0;
}

unsigned getCittaClassFromCittaID(unsigned cittaId) {
    return cittaId / 100;
}
