#!/usr/bin/env python3
"""Writes the C++ of the catalogues and stage tables from data/catalogue/*.tsv.

    generate_catalogue.py DATA OUT          writes the files below OUT
    generate_catalogue.py DATA OUT --list   prints their paths instead

Every catalogue class gets a header with its ids and look-ups, every scene a header with its local ids, and the
tables behind them lie in a few source files. Files that don't change are left alone, so nothing is rebuilt for them.
"""

import hashlib
import re
import sys
from collections import defaultdict
from pathlib import Path

NOTE = "// Written by tools/generate_catalogue.py: change data/catalogue instead.\n"


def address(catalogue, name):
    """Where the loader finds an asset. The only place that decides it."""
    return hashlib.md5(f"{catalogue}/{name}".encode()).hexdigest()


def read(path):
    lines = path.read_text(encoding="utf-8").splitlines()
    columns = lines[0].split("\t")
    return [dict(zip(columns, line.split("\t"))) for line in lines[1:]]


def snake_case(name):
    return re.sub(r"(?<!^)([A-Z])", r"_\1", name).lower()


def enum_body(ids, max_value, with_none=True):
    """`ids` are (value, name) in order; a value is written only where it leaves a gap."""
    lines = ["    NONE = -1,"] if with_none else []
    expected = 0
    for value, name in ids:
        lines.append(f"    {name}," if value == expected else f"    {name} = {value},")
        expected = value + 1
    lines.append("    MAX," if max_value == expected else f"    MAX = {max_value},")
    return "\n".join(lines)


def array(kind, name, elements):
    return f"constexpr {kind} {name}[] = {{\n" + "".join(f"    {e},\n" for e in elements) + "};\n"


def text(value):
    return f'"{value}"sv'


def names_array(name, ids, max_value, with_none=True):
    entries = [f"{{{text(n)}, {value}}}" for value, n in ids]
    entries += [f'{{"NONE"sv, -1}}'] if with_none else []
    return array("engine::EnumName", name, entries + [f'{{"MAX"sv, {max_value}}}'])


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
            sys.exit(f"{path}: the ids must rise from 0 to {self.max - 1}")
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


def catalogue_header(c):
    includes = ["catalogue/catalogue.h"]
    lookups = []
    if c.shape == "hierarchy":
        includes.append(f"catalogue/{snake_case(c.scene_catalogue)}.h")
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
        "enum class eID : std::int32_t {",
        enum_body(c.ids, c.max),
        "};",
        "",
        "extern const Catalogue kClass;",
        "const engine::EnumType& EnumTypeOf(eID);",
        "",
        *lookups,
        "",
        f"}}  // namespace kvatRsrc::{c.name}",
        "",
    ])


def scene_header(c, scene, rows):
    base = int(rows[0]["id"])
    return "\n".join([
        NOTE + "#pragma once",
        "",
        f'#include "{c.header}"',
        "",
        f"namespace kvatRsrc::{c.name}::{scene} {{",
        "",
        "enum class eID : std::int32_t {",
        enum_body([(i, row["local_name"]) for i, row in enumerate(rows)], len(rows), with_none=False),
        "};",
        "",
        "const engine::EnumType& EnumTypeOf(eID);",
        f"constexpr Rows RowsOf(eID) {{ return {{{base}, {c.scene_catalogue}::eID::{rows[0]['scene']}}}; }}",
        f"constexpr {c.name}::eID GetID(std::int32_t eType) {{ return static_cast<{c.name}::eID>({base} + eType); }}",
        "",
        f"}}  // namespace kvatRsrc::{c.name}::{scene}",
        "",
    ])


def source(includes, body):
    return "\n".join([NOTE, *[f'#include "{i}"' for i in includes], "", "using namespace std::string_view_literals;", "", body])


def catalogue_source(c, file_names):
    """The tables of one class, in its namespace."""
    parts = [names_array("kNames", c.ids, c.max)]
    fields = [f'.ids = {{"kvatRsrc.{c.name}.eID", kNames}}']
    extra = ""
    if c.shape == "hierarchy":
        parts.append(array("std::string_view", "kPaths", map(text, c.column("path"))))
        parts.append(array("std::int32_t", "kScenes", c.column("scene_id")))
        fields += [".paths = kPaths", ".scenes = kScenes"]
        for scene, rows in c.scenes():
            ids = [(i, row["local_name"]) for i, row in enumerate(rows)]
            extra += f"namespace {scene} {{\nnamespace {{\n"
            extra += names_array("kNames", ids, len(rows), with_none=False)
            extra += f'constexpr engine::EnumType kType{{"kvatRsrc.{c.name}.{scene}.eID", kNames}};\n'
            extra += f"}}  // namespace\nconst engine::EnumType& EnumTypeOf(eID) {{ return kType; }}\n}}  // namespace {scene}\n"
    elif c.rows:
        holder = {"RsrcSprite": ("RsrcPng", "texture"), "RsrcAnimclip": ("RsrcFbx", "file")}.get(c.name)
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
                           [text(file_names.get(i, names.get(i, ""))) for i in range(c.max)]))
        extra += "std::string_view GetFileName(eID eType) { return RowOr<std::string_view>(kFileNames, static_cast<std::int32_t>(eType), {}); }\n"
    if c.name == "RsrcWav":
        parts.append(array("float", "kVolumes", [f"{volume}f" for volume in c.column("volume")]))
        extra += "float GetVol(eID eType) { return RowOr<float>(kVolumes, static_cast<std::int32_t>(eType), 1.0f); }\n"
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


def stage_tables_source(data):
    """Start poses, timeline sounds and speech bubbles."""
    number = lambda value: f"{float(value)!r}f"
    vector = lambda *values: "{" + ", ".join(map(number, values)) + "}"

    poses = []
    for row in read(data / "TimelineStartPoses.tsv"):
        pose = "{}, {}, false"
        if row["px"]:
            pose = f"{vector(*(row[c] for c in ('px', 'py', 'pz')))}, {vector(*(row[c] for c in ('qx', 'qy', 'qz', 'qw')))}, true"
        poses.append(f"{{RsrcHieTimeline::eID::{row['name']}, eTYPE::{row['type_name']}, {pose}}}")
    body = "namespace kvatRsrc::RsrcTimelineData {\nnamespace {\n" + array("StartRow", "kRows", poses)
    body += "}  // namespace\nconst std::span<const StartRow> kStartRows = kRows;\n}  // namespace kvatRsrc::RsrcTimelineData\n\n"

    sounds = defaultdict(list)
    for row in read(data / "TimelineSEList.tsv"):
        sounds[int(row["scene_id"])].append("RsrcWav::eID::" + row["sound"])
    for row in read(data / "TimelineSECounts.tsv"):
        if len(sounds[int(row["scene_id"])]) != int(row["sounds"]):
            sys.exit(f"TimelineSEList.tsv: {row['scene']} needs {row['sounds']} sounds")
    body += "namespace kvatRsrc::RsrcHieTimelineSE {\nnamespace {\n"
    for scene, ids in sorted(sounds.items()):
        body += array("RsrcWav::eID", f"kScene{scene}", ids)
    scenes = range(len(read(data / "RsrcScene.tsv")))
    body += array("SEList", "kLists", [f"kScene{scene}" if scene in sounds else "{}" for scene in scenes])
    body += "}  // namespace\nconst std::span<const SEList> HieTimelineSEList = kLists;\n}  // namespace kvatRsrc::RsrcHieTimelineSE\n\n"

    template = lambda name: f"kvatRsrc::RsrcTemplate::eID::{name}"
    records = defaultdict(lambda: defaultdict(list))
    for row in read(data / "SpeechBubbles.tsv"):
        records[row["list"]][row["target"]].append(row)
    body += "namespace SpeechBubble::SpeechBubbleData {\nnamespace {\n"
    lists = ""
    for stage in read(data / "SpeechBubbleStages.tsv"):
        stage = stage["name"]
        entries = []
        for number_of_record, (target, bubbles) in enumerate(records[stage].items()):
            name = f"k{stage}Record{number_of_record}"
            for i, bubble in enumerate(bubbles):
                body += array("kvatRsrc::RsrcTemplate::eID", f"{name}Contents{i}", map(template, bubble["contents"].split()))
            body += array("SpeechBubbleClass", name, [
                f"{{{vector(b['x'], b['y'], b['z'])}, {template(b['frame'])}, {name}Contents{i}, {'true' if b['big'] == 'yes' else 'false'}}}"
                for i, b in enumerate(bubbles)])
            entries.append(f"{{{template(target)}, {name}}}")
        body += array("Data", f"k{stage}", entries)
        lists += f"const std::span<const Data> {stage}_speechBubbleDataList = k{stage};\n"
    body += "}  // namespace\n" + lists + "}  // namespace SpeechBubble::SpeechBubbleData\n"
    return source(["catalogue/speech_bubbles.h", "catalogue/timeline_data.h", "catalogue/timeline_start_rows.h", "catalogue/timeline_sounds.h",
                   "catalogue/rsrc_hie_timeline.h", "catalogue/rsrc_template.h", "catalogue/rsrc_wav.h"], body)


def forward_header(catalogues):
    declarations = "".join(
        f"namespace {c.name} {{\nenum class eID : std::int32_t;\nconst engine::EnumType& EnumTypeOf(eID);\n}}\n" for c in catalogues)
    return (NOTE + "#pragma once\n\n#include <cstdint>\n\n"
            "// For headers that only hold or pass ids. An id knows its class here too, so that it is the same EnumKey everywhere.\n"
            "namespace engine {\nstruct EnumType;\n}\n"
            f"namespace kvatRsrc {{\n{declarations}}}  // namespace kvatRsrc\n")


def generate(data):
    """Path below OUT -> function that makes the text."""
    catalogues = [Catalogue(data, entry) for entry in read(data / "CatalogueClasses.tsv")]
    file_names = {int(row["id"]): row["file_name"] for row in read(data / "TemplateNames.tsv")}
    files = {"catalogue/ids.h": lambda: forward_header(catalogues)}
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
