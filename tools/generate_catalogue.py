#!/usr/bin/env python3
"""Writes the C++ of the catalogues, stage tables, other long enums and texts from data/.

    generate_catalogue.py DATA OUT          writes the files below OUT
    generate_catalogue.py DATA OUT --list   prints their paths instead

Every catalogue class gets a header with its ids and look-ups, every scene a header with its local ids, and the
tables behind them lie in a few source files. Files that don't change are left alone, so nothing is rebuilt for them.

A file data/enums/Some.Space.eKind.tsv with a column `name`, and `value` where the values leave gaps, makes the enum
Some::Space::eKind with its names at run time: #include "enums/Some.Space.eKind.h". Headers that only pass its values
include "enums/ids.h".

A file data/texts/<locale>.txt holds the texts of one language; data/texts/README.md tells how it is written.
"""

import hashlib
import re
import sys
from collections import defaultdict
from pathlib import Path

NOTE = "// Written by tools/generate_catalogue.py: change the data instead.\n"


def address(catalogue, name):
    """Where the loader finds an asset. The only place that decides it."""
    return hashlib.md5(f"{catalogue}/{name}".encode()).hexdigest()


def read(path):
    lines = path.read_text(encoding="utf-8").splitlines()
    columns = lines[0].split("\t")
    return [dict(zip(columns, line.split("\t"))) for line in lines[1:]]


def snake_case(name):
    return re.sub(r"(?<!^)([A-Z])", r"_\1", name).lower()


def enum(name, ids):
    """`ids` are (value, name) in order; a value is written only where it doesn't follow from the one before."""
    lines, expected = [], 0
    for value, id_name in ids:
        lines.append(f"    {id_name}," if value == expected else f"    {id_name} = {value},")
        expected = value + 1
    return "\n".join([f"enum class {name} : std::int32_t {{", *lines, "};"])


def array(kind, name, elements):
    return f"constexpr {kind} {name}[] = {{\n" + "".join(f"    {e},\n" for e in elements) + "};\n"


def text(value):
    return f'"{value}"sv'


def names_array(ids):
    """From 0 upward first: EnumType then finds a name by its index."""
    ordered = sorted(ids, key=lambda entry: entry[0] < 0)
    return array("engine::EnumName", "kNames", [f"{{{text(name)}, {value}}}" for value, name in ordered])


def with_ends(ids, max_value):
    return [(-1, "NONE"), *ids, (max_value, "MAX")]


# What lies in a file of another class, and the column that names the file.
HOLDERS = {"RsrcSprite": ("RsrcPng", "texture"), "RsrcAnimclip": ("RsrcFbx", "file")}


class Catalogue:
    """One catalogue class, as data/catalogue/<name>.tsv lists it."""

    def __init__(self, data, entry):
        self.name, self.shape, self.max = entry["class"], entry["shape"], int(entry["max"])
        self.header = f"catalogue/{snake_case(self.name)}.h"
        path = data / f"{self.name}.tsv"
        self.rows = read(path) if path.exists() else []
        self.ids = [(int(row["id"]), row["name"]) for row in self.rows]
        values = [value for value, _ in self.ids]
        if values != sorted(set(values)) or (values and (values[0] != 0 or values[-1] != self.max - 1)):
            sys.exit(f"{path}: the ids must rise from 0 to {self.max - 1}, one below the max in CatalogueClasses.tsv")
        if len({name for _, name in self.ids}) != len(self.ids):
            sys.exit(f"{path}: a name stands twice")

    def addresses(self):
        """One for every value below MAX, also where no id has it."""
        names = dict(self.ids)
        return [address(self.name, names.get(value, value)) for value in range(self.max)]

    def column(self, name):
        return [row[name] for row in self.rows]

    # Hierarchy catalogues only.
    @property
    def scene_catalogue(self):
        return "DevScene" if self.name.startswith("Dev") else "RsrcScene"

    def scenes(self):
        """(class, rows) of each scene, in id order."""
        key = "per_scene_class" if self.name.startswith("Dev") else "class"
        grouped = defaultdict(list)
        for row in self.rows:
            grouped[row[key]].append(row)
        return list(grouped.items())

    def scene_header(self, scene):
        return f"catalogue/{snake_case(self.name)}/{scene}.h"


def check_holders(catalogues):
    """Whatever lies in a file without a row could never be loaded."""
    by_name = {c.name: c for c in catalogues}
    for name, (holder, column) in HOLDERS.items():
        files = set(by_name[holder].column("name"))
        for row in by_name[name].rows:
            if row[column] not in files:
                sys.exit(f"{name}.tsv: {row['name']} lies in {row[column]}, which needs a row in {holder}.tsv")


def in_namespace(name, hidden, visible):
    """Tables that only their own file sees, and what it offers."""
    return f"namespace {name} {{\nnamespace {{\n{hidden}}}  // namespace\n{visible}}}  // namespace {name}\n\n"


def catalogue_header(c):
    includes = ["catalogue/catalogue.h"]
    lookups = []
    if c.shape == "hierarchy":
        includes.append("catalogue/ids.h")
        scene = f"{c.scene_catalogue}::eID"
        lookups += [
            "inline std::string_view GetPath(eID eType) { return kClass.GetPath(static_cast<std::int32_t>(eType)); }",
            f"inline {scene} GetSceneID(eID eType) {{",
            f"    return static_cast<{scene}>(kClass.GetSceneID(static_cast<std::int32_t>(eType)));",
            "}",
            "",
            "// Local ids: each scene's own header has them.",
            f"using Rows = SceneRows<eID, {scene}>;",
            "template <class T>",
            "constexpr eID GetID(T eType) {",
            "    return GlobalID<Rows>(eType);",
            "}",
            "template <LocalTo<Rows> T>",
            "std::string_view GetPath(T eType) {",
            "    return GetPath(GetID(eType));",
            "}",
            "template <LocalTo<Rows> T>",
            f"constexpr {scene} GetSceneID(T eType) {{",
            "    return RowsOf(eType).scene;",
            "}",
        ]
    else:
        lookups += [
            "inline std::string_view GetGuid(eID eType) { return kClass.GetGuid(static_cast<std::int32_t>(eType)); }",
            "inline engine::AssetKind GetType(eID eType) { return kClass.GetType(static_cast<std::int32_t>(eType)); }",
        ]
    if c.shape == "sub-asset":
        lookups += [
            "inline std::string_view GetSubAssetName(eID eType) {",
            "    return kClass.GetSubAssetName(static_cast<std::int32_t>(eType));",
            "}",
        ]
    if c.name == "RsrcTemplate":
        lookups += [
            "// The name that the template's root object bears, underscores and all.",
            "std::string_view GetFileName(eID eType);",
        ]
    if c.name == "RsrcWav":
        lookups += ["// The clip's local volume, 1 for every other value.", "float GetVol(eID eType);"]
    return "\n".join([
        NOTE + "#pragma once",
        "",
        *[f'#include "{include}"' for include in includes],
        "",
        f"namespace kvatRsrc::{c.name} {{",
        "",
        enum("eID", with_ends(c.ids, c.max)),
        "",
        "extern const Catalogue kClass;",
        "const engine::EnumType& EnumTypeOf(eID);",
        "",
        *lookups,
        "",
        f"}}  // namespace kvatRsrc::{c.name}",
        "",
        # A namespace of its own, since all catalogues have a NONE.
        f"namespace kvatRsrc::Names {{ inline namespace {c.name}Names {{ using enum {c.name}::eID; }} }}",
        "",
    ])


def local_ids(rows):
    """Counted from the scene's first row: one that the scene got later stands last of all, and leaves a gap."""
    ids = [(int(row["id"]) - int(rows[0]["id"]), row["local_name"]) for row in rows]
    return [*ids, (ids[-1][0] + 1, "MAX")]


def scene_header(c, scene, rows):
    base = int(rows[0]["id"])
    return "\n".join([
        NOTE + "#pragma once",
        "",
        f'#include "{c.header}"',
        f'#include "catalogue/{snake_case(c.scene_catalogue)}.h"',
        "",
        f"namespace kvatRsrc::{c.name}::{scene} {{",
        "",
        enum("eID", local_ids(rows)),
        "",
        "const engine::EnumType& EnumTypeOf(eID);",
        f"constexpr Rows RowsOf(eID) {{ return {{{base}, {c.scene_catalogue}::eID::{rows[0]['scene']}}}; }}",
        f"constexpr {c.name}::eID GetID(std::int32_t eType) {{ return static_cast<{c.name}::eID>({base} + eType); }}",
        "",
        f"}}  // namespace kvatRsrc::{c.name}::{scene}",
        "",
    ])


def source(includes, body):
    lines = [f'#include "{include}"' for include in includes]
    return "\n".join([NOTE, *lines, "", "using namespace std::string_view_literals;", "", body])


def file_name(template):
    """The spelling of a template's file where the data doesn't tell it: group, area and what is left, as in
    prf_10_10_chr_bht_cosptp and prf_03_02_brb_ApWarp_C."""
    parts = re.fullmatch(r"prf((?:\d\d)+)(.*?)([A-Z]|\d*)", template)
    if not parts:
        return template
    point = re.fullmatch(r"(.*?)(ApWarp|ApStart|ApEvent|MoveSet)(.*)", parts[2])
    words = point or re.fullmatch(r"(bg|...)(...)?(.*)", parts[2]) or re.fullmatch("(.*)", parts[2])
    return "_".join(["prf", *re.findall("..", parts[1]), *filter(None, [*words.groups(), parts[3]])])


def template_names(data):
    """By id: the names that are known, else the spelling of the sprite with the same words."""
    sprites = {row["name"][3:]: row["sub_asset_name"][3:] for row in read(data / "RsrcSprite.tsv")}
    templates = ((int(row["id"]), row["name"][3:]) for row in read(data / "RsrcTemplate.tsv"))
    names = {i: "prf" + sprites[words] for i, words in templates if words in sprites}
    return names | {int(row["id"]): row["file_name"] for row in read(data / "TemplateNames.tsv")}


def catalogue_source(c, file_names):
    """The tables of one class, in its namespace."""
    parts = [names_array(with_ends(c.ids, c.max))]
    fields = [f'.ids = {{"kvatRsrc.{c.name}.eID", kNames}}']
    extra = ""
    if c.shape == "hierarchy":
        parts.append(array("std::string_view", "kPaths", map(text, c.column("path"))))
        parts.append(array("std::int32_t", "kScenes", c.column("scene_id")))
        fields += [".paths = kPaths", ".scenes = kScenes"]
        for scene, rows in c.scenes():
            type_of = f'constexpr engine::EnumType kType{{"kvatRsrc.{c.name}.{scene}.eID", kNames}};\n'
            extra += in_namespace(scene, names_array(local_ids(rows)) + type_of,
                                  "const engine::EnumType& EnumTypeOf(eID) { return kType; }\n")
    elif c.rows:
        holder = HOLDERS.get(c.name)
        keys = [address(holder[0], row[holder[1]]) for row in c.rows] if holder else c.addresses()
        parts.append(array("Address", "kAddresses", [f'"{key}"' for key in keys]))
        fields.append(".addresses = kAddresses")
    if c.name == "RsrcFbx":
        kinds = {"clip": "engine::AssetKind::AnimationClip", "mesh": "engine::AssetKind::Mesh"}
        parts.append(array("engine::AssetKind", "kKinds", [kinds[kind] for kind in c.column("kind")]))
        fields.append(".kinds = kKinds")
    if c.shape == "sub-asset":
        column = "clip_name" if c.name == "RsrcAnimclip" else "sub_asset_name"
        parts.append(array("std::string_view", "kSubAssets", map(text, c.column(column))))
        fields.append(".sub_assets = kSubAssets")
    if c.name == "RsrcTemplate":
        names = dict(c.ids)
        parts.append(array("std::string_view", "kFileNames",
                           [text(file_names.get(i, file_name(names.get(i, "")))) for i in range(c.max)]))
        extra += ("std::string_view GetFileName(eID eType) {\n"
                  "    return RowOr<std::string_view>(kFileNames, static_cast<std::int32_t>(eType), {});\n}\n")
    if c.name == "RsrcWav":
        parts.append(array("float", "kVolumes", [f"{volume}f" for volume in c.column("volume")]))
        extra += ("float GetVol(eID eType) {\n"
                  "    return RowOr<float>(kVolumes, static_cast<std::int32_t>(eType), 1.0f);\n}\n")
    return "\n".join([
        f"namespace kvatRsrc::{c.name} {{",
        "namespace {",
        "",
        *parts,
        "}  // namespace",
        "",
        "constinit const Catalogue kClass{" + ", ".join(fields) + "};",
        "const engine::EnumType& EnumTypeOf(eID) { return kClass.ids; }",
        extra,
        f"}}  // namespace kvatRsrc::{c.name}",
        "",
    ])


def index_source(catalogues):
    """All classes, and every address with the id that it belongs to, sorted for bisection."""
    owners = {}
    for number, c in enumerate(catalogues):
        if c.shape in ("plain", "plain with kind column"):
            for value, key in enumerate(c.addresses()):
                if key in owners:
                    sys.exit(f"{c.name} {value} has the address of another asset")
                owners[key] = (number, value)
    body = "namespace kvatRsrc {\nnamespace {\n\n"
    body += array("const Catalogue*", "kCatalogues", [f"&{c.name}::kClass" for c in catalogues])
    body += "\n" + array("AddressOwner", "kOwners", [f"{{{n}, {value}}}" for _, (n, value) in sorted(owners.items())])
    body += "\n}  // namespace\n\n"
    body += "const std::span<const Catalogue* const> kAllCatalogues = kCatalogues;\n"
    body += "const std::span<const AddressOwner> kAddressOwners = kOwners;\n\n}  // namespace kvatRsrc\n"
    return source(["catalogue/address_index.h", *[c.header for c in catalogues]], body)


def vector(row, columns):
    return "{" + ", ".join(f"{float(row[column])!r}f" for column in columns) + "}"


def start_poses(data):
    rows = []
    timelines = {row["name"]: int(row["id"]) for row in read(data / "RsrcHieTimeline.tsv")}
    for row in sorted(read(data / "TimelineStartPoses.tsv"), key=lambda row: timelines.get(row["name"], -1)):
        what = f"RsrcHieTimeline::eID::{row['name']}, eTYPE::{row['type_name']}"
        if row["px"]:
            position, rotation = vector(row, ("px", "py", "pz")), vector(row, ("qx", "qy", "qz", "qw"))
            rows.append(f"{{{what}, {position}, {rotation}, true}}")
        else:
            rows.append(f"{{{what}, {{}}, {{}}, false}}")
    return in_namespace("kvatRsrc::RsrcTimelineData", array("StartRow", "kRows", rows),
                        "const std::span<const StartRow> kStartRows = kRows;\n")


def timeline_sounds(data):
    sounds = defaultdict(list)
    for row in read(data / "TimelineSEList.tsv"):
        sounds[int(row["scene_id"])].append(f"RsrcWav::eID::{row['sound']}")
    for row in read(data / "TimelineSECounts.tsv"):
        if len(sounds[int(row["scene_id"])]) != int(row["sounds"]):
            sys.exit(f"TimelineSEList.tsv: {row['scene']} needs {row['sounds']} sounds")
    lists = [f"kScene{scene}" if scene in sounds else "{}" for scene in range(len(read(data / "RsrcScene.tsv")))]
    hidden = "".join(array("RsrcWav::eID", f"kScene{scene}", ids) for scene, ids in sorted(sounds.items()))
    return in_namespace("kvatRsrc::RsrcHieTimelineSE", hidden + array("SEList", "kLists", lists),
                        "const std::span<const SEList> HieTimelineSEList = kLists;\n")


def speech_bubbles(data):
    def template(name):
        return f"kvatRsrc::RsrcTemplate::eID::{name}"

    stages = {row["name"]: defaultdict(list) for row in read(data / "SpeechBubbleStages.tsv")}
    for row in read(data / "SpeechBubbles.tsv"):
        stages[row["list"]][row["target"]].append(row)
    hidden = visible = ""
    for stage, targets in stages.items():
        records = []
        for target, bubbles in targets.items():
            name = f"k{stage}_{target}"
            rows = []
            for i, bubble in enumerate(bubbles):
                contents = f"{name}_{i}"
                hidden += array("kvatRsrc::RsrcTemplate::eID", contents, map(template, bubble["contents"].split()))
                is_big = "true" if bubble["big"] == "yes" else "false"
                rows.append(f"{{{vector(bubble, 'xyz')}, {template(bubble['frame'])}, {contents}, {is_big}}}")
            hidden += array("SpeechBubbleClass", name, rows)
            records.append(f"{{{template(target)}, {name}}}")
        hidden += array("Data", f"k{stage}", records)
        visible += f"const std::span<const Data> {stage}_speechBubbleDataList = k{stage};\n"
    return in_namespace("SpeechBubble::SpeechBubbleData", hidden, visible)


def hint_rows(data):
    hidden = ""

    def ids(kind, name, words):
        nonlocal hidden
        if not words:
            return "{}"
        hidden += array(kind, name, [f"{kind}::{word}" for word in words.split()])
        return name

    sprite = "kvatRsrc::RsrcSprite::eID"
    pictures = [f"{{eHINT::{row['step']}, {ids(sprite, f'kHint{i}', row['hint'])}, "
                f"{ids(sprite, f'kAnswer{i}', row['answer'])}}}"
                for i, row in enumerate(read(data / "HintPictures.tsv"))]
    conditions = [f"{{eHINT::{row['start']}, {ids('eHINT', f'kNeeds{i}', row['needs'])}}}"
                  for i, row in enumerate(read(data / "HintConditions.tsv"))]
    hidden += array("PictureRow", "kPictures", pictures) + array("ConditionRow", "kConditions", conditions)
    return in_namespace("FldStg::Hint::HintDataTbl", hidden,
                        "const std::span<const PictureRow> kPictureRows = kPictures;\n"
                        "const std::span<const ConditionRow> kConditionRows = kConditions;\n")


def stage_tables_source(data):
    includes = ["hint_rows.h", "speech_bubbles.h", "timeline_sounds.h", "timeline_start_rows.h",
                "rsrc_hie_timeline.h", "rsrc_sprite.h", "rsrc_template.h", "rsrc_wav.h"]
    return source([f"catalogue/{include}" for include in includes],
                  start_poses(data) + timeline_sounds(data) + speech_bubbles(data) + hint_rows(data))


def forward_header(places):
    """EnumTypeOf stands here too, so that an id is the same EnumKey where only its type is declared."""
    declarations = "".join(
        f"namespace {space} {{\nenum class {name} : std::int32_t;\nconst engine::EnumType& EnumTypeOf({name});\n}}\n"
        for space, name in places)
    return (NOTE + "#pragma once\n\n#include <cstdint>\n\n// For headers that only hold or pass ids.\n"
            f"namespace engine {{\nstruct EnumType;\n}}\n{declarations}")


def read_enum(path):
    ids = []
    for row in read(path):
        ids.append((int(row["value"]) if row.get("value") else ids[-1][0] + 1 if ids else 0, row["name"]))
    return ids


def enum_place(path):
    space, _, name = path.stem.rpartition(".")
    if not space:
        sys.exit(f"{path}: the file's name needs the enum's namespace")
    return space.replace(".", "::"), name


def enum_header(path):
    space, name = enum_place(path)
    return "\n".join([
        NOTE + "#pragma once",
        "",
        '#include "engine/base/enum_key.h"',
        "",
        f"namespace {space} {{",
        "",
        enum(name, read_enum(path)),
        "",
        f"const engine::EnumType& EnumTypeOf({name});",
        "",
        f"}}  // namespace {space}",
        "",
    ])


def enums_source(paths):
    body = ""
    for path in paths:
        space, name = enum_place(path)
        body += (f"const engine::EnumType& {space}::EnumTypeOf({name}) {{\n"
                 f"static {names_array(read_enum(path))}"
                 f'static constexpr engine::EnumType kType{{"{path.stem}", kNames}};\nreturn kType;\n}}\n\n')
    return source([f"enums/{path.stem}.h" for path in paths], body)


def read_texts(path, keys):
    """key -> text as a C++ string wants it."""
    texts = {}
    for number, line in enumerate(path.read_text(encoding="utf-8").splitlines(), 1):
        if not line or line.startswith("#"):
            continue
        key, equals, value = (part.strip() for part in line.partition("="))
        if not equals or key not in keys or key in texts:
            sys.exit(f"{path}:{number}: no text, or {key} is no key or stands twice")
        texts[key] = value.replace('"', '\\"')
    return texts


def texts_source(paths, keys):
    hidden = "".join(
        array("engine::texts::Text", f"kTexts{number}",
              [f"{{{text(key)}, {text(value)}}}" for key, value in read_texts(path, keys).items()])
        for number, path in enumerate(paths))
    tables = array("StringTable", "kTables", [f"{{{text(path.stem)}, kTexts{i}}}" for i, path in enumerate(paths)])
    return source(["catalogue/string_tables.h"],
                  in_namespace("Localization", hidden + tables,
                               "const std::span<const StringTable> kStringTables = kTables;\n"))


def generate(data):
    """Path below OUT -> function that makes the text."""
    enums = sorted((data / "enums").glob("*.tsv"))
    texts = sorted((data / "texts").glob("*.txt"))
    text_keys = {name for _, name in read_enum(data / "enums" / "Localization.LocalizationDefine.StringCode.tsv")}
    data = data / "catalogue"
    catalogues = [Catalogue(data, entry) for entry in read(data / "CatalogueClasses.tsv")]
    check_holders(catalogues)
    file_names = template_names(data)
    files = {
        "catalogue/ids.h": lambda: forward_header((f"kvatRsrc::{c.name}", "eID") for c in catalogues),
        "enums/ids.h": lambda: forward_header(map(enum_place, enums)),
    }
    sources = defaultdict(list)
    for c in catalogues:
        files[c.header] = lambda c=c: catalogue_header(c)
        sources[f"catalogue/{snake_case(c.name)}.cpp" if c.max > 500 else "catalogue/small_catalogues.cpp"].append(c)
        if c.shape == "hierarchy":
            for scene, rows in c.scenes():
                files[c.scene_header(scene)] = lambda c=c, scene=scene, rows=rows: scene_header(c, scene, rows)
    for path, members in sources.items():
        includes = [c.header for c in members]
        includes += [c.scene_header(scene) for c in members if c.shape == "hierarchy" for scene, _ in c.scenes()]
        files[path] = lambda members=members, includes=includes: source(
            includes, "\n".join(catalogue_source(c, file_names) for c in members))
    files["catalogue/address_index.cpp"] = lambda: index_source(catalogues)
    files["catalogue/stage_tables.cpp"] = lambda: stage_tables_source(data)
    files["texts/string_tables.cpp"] = lambda: texts_source(texts, text_keys)
    files |= {f"enums/{path.stem}.h": lambda path=path: enum_header(path) for path in enums}
    files["enums/enums.cpp"] = lambda: enums_source(enums)
    return files


def main():
    data, out = Path(sys.argv[1]), Path(sys.argv[2])
    files = generate(data)
    if "--list" in sys.argv:
        print(";".join(str(out / path) for path in files), end="")
        return
    for path, make in files.items():
        path, new = out / path, make()
        if not path.exists() or path.read_text(encoding="utf-8") != new:
            path.parent.mkdir(parents=True, exist_ok=True)
            path.write_text(new, encoding="utf-8")


if __name__ == "__main__":
    main()
