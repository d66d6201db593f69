"""Writes models as binary glTF, and the bundles that hold them with their materials and pictures."""
import io
import json
import pathlib
import struct
import tarfile
import zlib

import numpy as np

BUNDLES = pathlib.Path(__file__).resolve().parent.parent / "tablet" / "bundles"
NUMBERS = {"i1": 5120, "u1": 5121, "i2": 5122, "u2": 5123, "f4": 5126}
KINDS = {1: "SCALAR", 2: "VEC2", 3: "VEC3", 4: "VEC4", 16: "MAT4"}


def light_of(code):
    """Converts a colour of the screen, RRGGBB, to the linear values that glTF needs."""
    return [(byte / 255) ** 2.2 for byte in bytes.fromhex(code)] + [1]


class Model:
    def __init__(self):
        self.data, self.stored = bytearray(), {}
        self.json = {"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": []}]}

    def add(self, kind, **item):
        self.json.setdefault(kind, []).append(item)
        return len(self.json[kind]) - 1

    def view(self, content, **more):
        start = len(self.data)
        self.data += content + bytes(-len(content) % 4)
        return self.add("bufferViews", buffer=0, byteOffset=start, byteLength=len(content), **more)

    def store(self, values, number="f4", share=False, bounds=False):
        """Returns an accessor. With `share`, integers represent -1 to 1. Equal values are stored only once."""
        values = np.array(values, float).reshape(len(values), -1)
        values = (np.round(values * np.iinfo(number).max) if share else values).astype(number)
        count, width = values.shape
        key = (number, share, bounds, width, values.tobytes())
        if key not in self.stored:
            more = dict(normalized=True) if share else {}
            if bounds:
                more |= dict(min=values.min(0).tolist(), max=values.max(0).tolist())
            if (number, width) == ("i1", 3):  # each corner begins on a multiple of four bytes
                view = self.view(np.pad(values, ((0, 0), (0, 1))).tobytes(), byteStride=4)
                self.json["extensionsUsed"] = self.json["extensionsRequired"] = ["KHR_mesh_quantization"]
            else:
                view = self.view(values.tobytes())
            self.stored[key] = self.add("accessors", bufferView=view, componentType=NUMBERS[number], count=count,
                                        type=KINDS[width], **more)
        return self.stored[key]

    def node(self, name, parent=None, **more):
        number = self.add("nodes", name=name, **more)
        above = self.json["scenes"][0]["nodes"] if parent is None else self.json["nodes"][parent].setdefault("children", [])
        above.append(number)
        return number

    def material(self, name, colour="FFFFFF", image=None):
        """`image` is a PNG file, which gets the name of the material."""
        known = [material["name"] for material in self.json.get("materials", [])]
        if name in known:
            return known.index(name)
        surface = dict(baseColorFactor=light_of(colour), metallicFactor=0)
        if image:
            source = self.add("images", name=name, mimeType="image/png", bufferView=self.view(image))
            surface["baseColorTexture"] = dict(index=self.add("textures", source=source))
        return self.add("materials", name=name, pbrMetallicRoughness=surface)

    def mesh(self, name, parts, material, palette=None, size=1, weights=None, place_in_picture=None):
        """Joins all parts to one mesh, which the client draws at once. Their paints become vertex colours."""
        corners = np.concatenate([np.c_[
            part.points[part.triangles.ravel()], part.normals[part.triangles.ravel()],
            np.repeat([light_of((palette or {}).get(paint, "FFFFFF")) for paint in part.materials], 3, 0)]
            for part in parts if len(part.triangles)])
        corners, first, index = np.unique(corners.round(5), axis=0, return_index=True, return_inverse=True)
        order = np.argsort(first)  # in the order of their use, which suits the graphics card's cache
        corners, index = corners[order], np.argsort(order)[index.ravel()]
        points = corners[:, :3]
        attributes = dict(POSITION=self.store(points * size, bounds=True), NORMAL=self.store(corners[:, 3:6], "i1", True))
        if palette:
            attributes["COLOR_0"] = self.store(corners[:, 6:], "u1", True)
        if place_in_picture:
            attributes["TEXCOORD_0"] = self.store(np.clip(place_in_picture(points), 0, 1), "u2", True)
        if weights:
            held = weights(points)
            joints = np.argsort(-held, kind="stable")[:, :4]
            held = np.take_along_axis(held, joints, 1)
            held = np.round(255 * held / held.sum(1)[:, None])
            held[:, 0] += 255 - held.sum(1)
            attributes |= dict(JOINTS_0=self.store(joints * (held > 0), "u1"), WEIGHTS_0=self.store(held / 255, "u1", True))
        return self.add("meshes", name=name,
                        primitives=[dict(material=material, indices=self.store(index, "u2"), attributes=attributes)])

    def clip(self, name, times, tracks, properties):
        """Each track is (node, "rotation" or "translation", values). A track without movement keeps a single key."""
        samplers = []
        for _, path, values in tracks:
            count = 1 if len(samplers) and np.ptp(values, axis=0).max() < 1e-4 else len(values)
            stored = self.store(values[:count], "i2", True) if path == "rotation" else self.store(values[:count])
            samplers.append(dict(input=self.store(times[:count], bounds=True), output=stored))
        self.add("animations", name=name, extras=properties, samplers=samplers, channels=[
            dict(sampler=i, target=dict(node=node, path=path)) for i, (node, path, _) in enumerate(tracks)])

    def __bytes__(self):
        text = json.dumps(self.json | dict(buffers=[dict(byteLength=len(self.data))]), separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        return (struct.pack("<4sIII4s", b"glTF", 2, 28 + len(text) + len(self.data), len(text), b"JSON") + text +
                struct.pack("<I4s", len(self.data), b"BIN") + self.data)


def material(name, colour, texture=None):
    """A material in a file of its own, which other bundles can replace. The texture is one of the same bundle."""
    textures = (f'<texturePropertyList><textureProperty name="_MainTex"><asset><assetBundleRef name="{texture}"/></asset>'
                f'</textureProperty></texturePropertyList>') if texture else ""
    return (f'<material name="{name}"><shader><shaderRef name="Lit"/></shader><colorPropertyList>'
            f'<colorProperty name="_Color" hex="{colour}"/></colorPropertyList>{textures}</material>\n').encode()


def picture(width, height, colour_at):
    """A PNG file; `colour_at` gives the colour of a pixel as 0xRRGGBB."""
    rows = b"".join(b"\0" + b"".join(struct.pack(">I", colour_at(x, y))[1:] for x in range(width))
                    for y in range(height))
    chunk = lambda kind, data: struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))
    return (b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", struct.pack(">IIBBBBB", width, height, 8, 2, 0, 0, 0)) +
            chunk(b"IDAT", zlib.compress(rows, 9)) + chunk(b"IEND", b""))


def read_bundle(path):
    if not (BUNDLES / (path + ".bundle")).exists():
        return {}
    with tarfile.open(BUNDLES / (path + ".bundle")) as bundle:
        return {entry.name: bundle.extractfile(entry).read() for entry in bundle}


def write_bundle(path, files):
    """The first file is the main object."""
    target = BUNDLES / (path + ".bundle")
    target.parent.mkdir(parents=True, exist_ok=True)
    with tarfile.open(target, "w", format=tarfile.USTAR_FORMAT) as bundle:
        for name, content in files.items():
            entry = tarfile.TarInfo(name)
            entry.size = len(bytes(content))
            bundle.addfile(entry, io.BytesIO(bytes(content)))
