"""Shapes, materials and pictures, and the bundles that hold them. Lengths are feet, y is up."""
import io
import math
import pathlib
import struct
import tarfile
import zlib

BUNDLES = pathlib.Path(__file__).resolve().parent.parent / "tablet" / "bundles"


class Ring:
    """A flat outline at a height: an ellipse, or with a larger power nearly a box. A bone can hold it."""

    def __init__(self, y, rx, rz, x=0, z=0, bone=None, power=2):
        self.y, self.rx, self.rz, self.x, self.z, self.bone, self.power = y, rx, rz, x, z, bone, power

    def point(self, turn):
        c, s = math.cos(turn), math.sin(turn)
        bend = 2 / self.power
        return (self.x + self.rx * math.copysign(abs(c) ** bend, c), self.y,
                self.z - self.rz * math.copysign(abs(s) ** bend, s))


class Model:
    """A Wavefront text. `bone` and `hold` lines are read by the client, others skip them."""

    def __init__(self, bones=(), y=0):
        """Bones are written as the client reads them: a name, and in skeletons its parent and its place."""
        self.y = y  # of what is added
        self.lines = ["bone " + bone for bone in bones]
        self.numbers = {bone.split()[0]: i + 1 for i, bone in enumerate(bones)}
        self.count = self.places = 0

    def part(self, name, material):
        self.lines += [f"o {name}", f"usemtl {material}"]
        return self

    def vertex(self, point, bone=None):
        x, y, z = point
        self.lines.append("v " + " ".join(f"{value:.3f}".rstrip("0").rstrip(".") for value in (x, y + self.y, z)))
        if bone:
            self.lines.append(f"hold {self.numbers[bone]} 1")
        self.count += 1
        return self.count

    def stack(self, rings, sides=10, pictured=False):
        """A skin around rings that lie over each other, from the lowest to the highest, closed at both ends."""
        first = self.count + 1
        for ring in rings:
            for i in range(sides):
                self.vertex(ring.point(2 * math.pi * i / sides), ring.bone)
        at = self.places + 1
        if pictured:
            self.lines += [f"vt {i / sides:.3f} {j / (len(rings) - 1):.3f}"
                           for j in range(len(rings)) for i in range(sides + 1)]
            self.places += (sides + 1) * len(rings)
        for j in range(len(rings) - 1):
            for i in range(sides):
                right, up = (i + 1) % sides, sides
                corners = [first + j * sides + k for k in (i, right, right + up, i + up)]
                if pictured:
                    place = at + j * (sides + 1) + i
                    corners = [f"{c}/{p}" for c, p in
                               zip(corners, (place, place + 1, place + sides + 2, place + sides + 1))]
                self.lines.append("f " + " ".join(map(str, corners)))
        if not pictured:
            last = first + (len(rings) - 1) * sides
            self.lines.append("f " + " ".join(str(first + i) for i in reversed(range(sides))))
            self.lines.append("f " + " ".join(str(last + i) for i in range(sides)))
        return self

    def ball(self, center, radii, bone=None, sides=8, rows=5, pictured=False):
        x, y, z = center
        turns = [math.pi * (j / rows - 0.5) for j in range(rows + 1)]
        return self.stack([Ring(y + radii[1] * math.sin(t), max(0.001, radii[0] * math.cos(t)),
                                max(0.001, radii[2] * math.cos(t)), x, z, bone) for t in turns], sides, pictured)

    def sheet(self, width, height, columns, rows, place):
        """Cloth that shows its picture on both sides; `place` says where a point of it is."""
        for turned in (False, True):
            first, at = self.count + 1, self.places + 1
            for j in range(rows + 1):
                for i in range(columns + 1):
                    self.vertex(place(width * i / columns, height * j / rows))
                    self.lines.append(f"vt {i / columns:.3f} {j / rows:.3f}")
            self.places += (columns + 1) * (rows + 1)
            for j in range(rows):
                for i in range(columns):
                    k = j * (columns + 1) + i
                    corners = [f"{first + c}/{at + c}" for c in (k, k + 1, k + columns + 2, k + columns + 1)]
                    self.lines.append("f " + " ".join(reversed(corners) if turned else corners))
        return self

    def __bytes__(self):
        return ("\n".join(self.lines) + "\n").encode()


def material(name, color, texture=None):
    """The texture is one of the same bundle."""
    textures = (f'<texturePropertyList><textureProperty name="_MainTex"><asset><assetBundleRef name="{texture}"/></asset>'
                f'</textureProperty></texturePropertyList>') if texture else ""
    return (f'<material name="{name}"><shader><shaderRef name="Lit"/></shader><colorPropertyList>'
            f'<colorProperty name="_Color" hex="{color}"/></colorPropertyList>{textures}</material>\n').encode()


def picture(width, height, color_at):
    """A PNG file; `color_at` gives the colour of a pixel as 0xRRGGBB."""
    rows = b"".join(b"\0" + b"".join(struct.pack(">I", color_at(x, y))[1:] for x in range(width))
                    for y in range(height))
    chunk = lambda kind, data: struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))
    return (b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", struct.pack(">IIBBBBB", width, height, 8, 2, 0, 0, 0)) +
            chunk(b"IDAT", zlib.compress(rows, 9)) + chunk(b"IEND", b""))


def write_bundle(path, files):
    """The first file is the main object."""
    target = BUNDLES / (path + ".bundle")
    target.parent.mkdir(parents=True, exist_ok=True)
    with tarfile.open(target, "w", format=tarfile.USTAR_FORMAT) as bundle:
        for name, content in files.items():
            entry = tarfile.TarInfo(name)
            entry.size = len(bytes(content))
            bundle.addfile(entry, io.BytesIO(bytes(content)))
