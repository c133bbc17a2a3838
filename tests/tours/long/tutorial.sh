#!/usr/bin/env bash
# tutorial.sh CLIENT: plays the whole tutorial. The server must have heard of every step, in order, and of the end once.
set -euo pipefail
"$1" --tour tests/tours/long/tutorial.tour
log=build/pictures/tutorial/log.txt

# Nothing starts 26 and 27. 35 ends when the sword is at +4, and 42 when the potential is 1.2.
road=(1 2 3 4 5 6 7 8 9 10 30 11 12 31 32 14 33 15 16 34 17 13 35 36 18 37 38 19 20 21 22 23 39 24 25 40 41 42 28 29 43)
declare -A lastStep=([35]=3505 [42]=4208)

expected() {
    for progress in "${road[@]}"; do
        grep -oP "<step id=\"\K$progress\d\d(?=\")" package/config/newbie20231213.xml |
            awk -v last="${lastStep[$progress]-9999}" '$1 <= last'
    done
}
diff -u --label expected --label heard <(expected) <(sed -n 's/^guide step //p' "$log")
ends=$(grep -c '^message 227:' "$log" || true)
((ends == 1)) || { echo "The end of the tutorial was sent $ends times."; exit 1; }
