#pragma once

// The server's answer to entering a dungeon: shows why not, or enters it and tells its story the first time.
void enterCopy(int copyId, int result);
