#pragma once

// Pairs of one simplified character and its traditional form, three bytes each.
extern const char* const langTable;
