# Writes api.txt as a text of the program, for bindings.cmake.
file(READ ${INPUT} text)
file(WRITE ${OUTPUT} "extern const char* const scriptApiText;\nconst char* const scriptApiText = R\"(${text})\";\n")
