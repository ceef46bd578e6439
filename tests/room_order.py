"""Fails when a file of src/game includes one of a later room. ARCHITECTURE.md has the order of the rooms."""

import pathlib
import re
import sys

# Headers that only name things are free to all, as long as what they include is.
NAMES_ONLY = re.compile(r"_(types|progress|set_up_prm)\.h$")

# What runs against the order all the same: who, into which room, and why.
KNOWN = [
    (r"characters/.*", "field", "who walks asks the stage about the ground, the things and the others there"),
    (r"save/unlock_sections\.cpp", "unlocks|home", "the catalogues say what is open in a fresh save"),
    (r"system/pages/page_change_movie_prm\.h", "screens", "the story's videos can cover a change of the page"),
]

root = pathlib.Path(__file__).parent.parent
game = root / "src/game"
order = re.search(r"^`system` < .*$", (root / "ARCHITECTURE.md").read_text(), re.MULTILINE)
rooms = re.findall(r"`(\w+)`", order[0])
includes = {
    path.relative_to(game).as_posix(): re.findall(r'^#include "game/(.+)"', path.read_text(), re.MULTILINE)
    for path in game.rglob("*")
    if path.suffix in (".h", ".cpp")
}


def room(file):
    return file.split("/")[0]


def may_include(from_room, file):
    if rooms.index(room(file)) <= rooms.index(from_room):
        return True
    return bool(NAMES_ONLY.search(file)) and all(may_include(from_room, below) for below in includes[file])


faults = [f"{name}: the order in ARCHITECTURE.md lacks it" for name in {room(file) for file in includes} - {*rooms}]
unused = [*KNOWN]
for file, headers in sorted(includes.items()) if not faults else []:
    for header in headers:
        if not may_include(room(file), header):
            known = [row for row in KNOWN if re.fullmatch(row[0], file) and re.fullmatch(row[1], room(header))]
            unused = [row for row in unused if row not in known]
            if not known:
                faults.append(f"src/game/{file} includes {header}, of a later room")
if not faults:
    faults = [f"no {who} includes {what} any more: the exception can go" for who, what, _ in unused]
print(*faults, sep="\n")
sys.exit(bool(faults))
