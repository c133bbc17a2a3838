#pragma once

class Ref;

// The server's answer to entering a dungeon: shows why not, or enters it and tells its story the first time.
void enterCopy(int copyId, int result);
// Asks whether he pays for another entry, while the one who asks is there.
void offerPaidEntry(Ref* asker, int copyId, int gold);
