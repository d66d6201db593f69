"""Hair and hats, measured from the point between the ears. A hat brings the hair that shows under it."""
import numpy as np

from clay import blend, both_sides, carve, common, egg, loft, sheet, strand, surface
from faces import skin, skull
from maths import X, Y, Z, length, ramp, spline, turn, unit
from rig import b

CAP_TILT = turn(X, -13)


def scalp(p, thickness=0.032, combed=0.01):
    """Hair that lies close to the head, up to the hairline."""
    q = both_sides(p)
    line = spline((0, 38, 58, 70, 82, 90, 104, 120, 142, 180), np.c_[b(
        [0.27, 0.26, 0.15, -0.05, -0.06, 0.05, 0.05, -0.1, -0.2, -0.23],
        [0.28, 0.22, 0.1, 0.02, 0.0, 0.04, 0.03, -0.1, -0.18, -0.2])], np.degrees(np.arctan2(q[:, 0], q[:, 2])))[:, 0]
    head = blend(0.1, skull(p), egg(p, (0, -0.06, -0.04), (0.25, 0.26, 0.23)))
    across, up = p[:, 0], p[:, 1] - 0.07
    comb = abs(np.sin(np.arctan2(across, up) * 6.5)) * ramp(np.hypot(across, up), 0.05, 0.25)
    return common(0.025, head - 0.012 - (thickness + combed * comb) * ramp(p[:, 1], -0.15, 0.3), line - p[:, 1])


def with_locks(base, locks):
    return blend(0.018, base, blend(0.006, *locks))


def short(p):
    """Combed forward into a little fringe."""
    return with_locks(scalp(p, 0.03), [
        strand(p, (x * 0.8, 0.42 - 2 * x * x, -0.02, 0.045), (x, 0.375 - 1.7 * x * x, 0.16 - x * x, 0.055),
               (x * 1.05 + 0.015, 0.25 - 0.5 * x * x, 0.3 - 2.3 * x * x, 0.026), steps=4) for x in np.linspace(-0.18, 0.17, 6)])


def swept(p):
    """A quiff, up and to one side."""
    return with_locks(scalp(p), [
        strand(p, (x + 0.08, 0.285 - x * x, 0.24 - 2.2 * x * x, 0.042),
               (x + 0.02, 0.345 - 1.5 * x * x, 0.262 - 2.4 * x * x, 0.07), (x - 0.035, 0.415 - 2.1 * x * x + 0.1 * x, 0.13, 0.07),
               (x - 0.04, 0.41 - 2.4 * x * x + 0.1 * x, -0.14, 0.03), steps=4) for x in (-0.17, -0.08, 0.01, 0.1)])


def curly(p):
    """Curls strewn evenly over the head, like the seeds of a sunflower."""
    count = b(150, 110)
    i = np.arange(count) + 0.5
    y, a = 1 - 2 * i / count, i * 2.399963
    rays = np.c_[np.sqrt(1 - y * y) * np.sin(a), y, np.sqrt(1 - y * y) * np.cos(a)]
    roots = rays * (0.3, 0.335, 0.355) + (0, 0.085, -0.025)
    on_scalp = scalp(roots) < b(-0.012, 0.004)
    out = b(0.045 * ramp(y, 0, 0.8), 0.05 + 0.06 * ramp(rays[:, 2], 0.7, 0))
    curls = [length(p - centre) - b(0.064, 0.098) for centre in (roots + rays * out[:, None])[on_scalp]]
    return blend(0.03, scalp(p, b(0.035, 0.08), 0), blend(0.016, *curls))


def shaved(p):
    return scalp(p, 0.004, 0)


def fringe(p):
    """Parted at the side."""
    return [strand(p, (0.08, 0.33 + k / 2, 0.2 - k, 0.045), (-0.06, 0.26 + k, 0.275 - k - 3 * k * k, 0.064),
                   (-0.215, 0.135 + k, 0.2 - k - 2 * k * k, 0.06), (-0.28, k - 0.02, 0.085 - k / 2, 0.03), steps=4)
            for k in (-0.01, 0.08, 0.15)] + [
        strand(p, (0.12, 0.32, 0.2, 0.045), (0.22, 0.18, 0.195, 0.058), (0.29, 0, 0.09, 0.03), steps=4)]


def ponytail(p):
    temples = strand(both_sides(p), (0.27, 0.1, 0.11, 0.04), (0.29, -0.03, 0.1, 0.036), (0.27, -0.17, 0.13, 0.01), steps=4)
    tail = [strand(p, (0, -0.04, -0.32, 0.065), (x * 0.4, 0.01, -0.47, 0.062), (x - 0.04, -0.1, k - 0.58, 0.085),
                   (x - 0.14, -0.28, k - 0.56, 0.072), (-0.24, -0.49, -0.54, 0.016), steps=4)
            for x, k in ((-0.055, 0.055), (0, 0), (0.055, 0.055))]
    return with_locks(scalp(p), fringe(p) + [temples] + tail)


def falling(p, rows):
    """Hair that falls over ears and nape, open towards the face."""
    strands = 0.009 * abs(np.sin(np.arctan2(p[:, 0], p[:, 2] + 0.05) * 7)) * ramp(p[:, 1], 0.35, 0.1)
    mass = loft(p, rows + [(0.1, 0.362, 0.24, -0.42), (0.27, 0.3, 0.2, -0.36), (0.37, 0.18, 0.1, -0.25)], 2.2, 0.07)
    opening = egg(p, (0, -0.2, 0.3), (0.265, 0.55, 0.36))
    return with_locks(blend(0.04, scalp(p), common(0.04, mass - strands, -opening)), fringe(p))


def bob(p):
    return falling(p, [(-0.34, 0.3, 0.25, -0.3), (-0.22, 0.375, 0.27, -0.38), (-0.06, 0.385, 0.26, -0.42)])


def long(p):
    return falling(p, [(-1.02, 0.14, -0.3, -0.43), (-0.8, 0.28, -0.2, -0.46), (-0.55, 0.34, -0.04, -0.42),
                       (-0.3, 0.365, 0.17, -0.39), (-0.08, 0.38, 0.25, -0.42)])


# Function, slot for `weights`, and number of triangles
STYLES = b([(short, "hair", 1000), (swept, "hair", 1150), (curly, "hair", 1900), (shaved, "hair", 600)],
           [(bob, "hair", 1400), (ponytail, "tail", 1600), (curly, "hat", 2300), (long, "hair", 1700)])
LOW, HIGH = (-0.56, -1.1, -0.76), (0.56, 0.68, 0.46)


def make(style, triangles):
    return [carve(style, LOW, HIGH, 0.009, triangles, "Hair", lambda p: skin(p) + 0.012)]


def under_cap(p):
    """Height above the cap's lower edge."""
    return (p @ CAP_TILT)[:, 1] - 0.115


def crown(p):
    q = abs(p @ CAP_TILT - (0, 0.12, -0.025)) / (0.33, 0.335, 0.372)
    return ((np.hypot(q[:, 0], q[:, 2]) ** 2.4 + q[:, 1] ** 2.4) ** (1 / 2.4) - 1) * 0.33


def under_hat(open_above=9):
    """Hair pressed in under a hat's edge; the tail comes out at the back."""
    def field(p):
        free = np.minimum(np.minimum(under_cap(p) + 0.01, open_above - under_cap(p)), p[:, 2] + 0.42)
        return common(0.02, b(swept, ponytail)(p), np.minimum(crown(p) + 0.015, free))

    covered = lambda p: np.maximum(np.maximum(crown(p), 0.03 - under_cap(p)), under_cap(p) + 0.03 - open_above)
    triangles = b(560, 1000) + 500 * (open_above < 1)
    return [carve(field, LOW, HIGH, 0.009, triangles, "Hair", lambda p: np.minimum(skin(p) + 0.012, covered(p)))]


def dome(heights):
    rays = np.array([CAP_TILT @ turn(Y, around) @ turn(X, -up) @ Z for around in range(0, 360, 15) for up in heights])
    middle = CAP_TILT @ (0, 0.12, -0.025)
    return surface(crown, middle + 0 * rays, middle + rays).reshape(24, -1, 3), middle


def peak():
    a = np.radians(np.linspace(-64, 64, 13))
    root, out = np.c_[0.325 * np.sin(a), 0 * a + 0.125, 0.365 * np.cos(a) - 0.025], 0.28 * np.cos(a * 1.405) ** 0.5
    line = lambda t, y: root + np.c_[0 * a, y - t * out * (0.2 + 0.5 * np.sin(a) ** 2), t * out]
    return [sheet(np.stack([line(*row) for row in rows], 1) @ CAP_TILT.T, paint) for rows, paint in (
        (((0.99, 0.004), (0.9, 0.014), (0.5, 0.026), (0, 0.03)), "Peak"),
        (((0.98, -0.008), (1.01, -0.002), (0.99, 0.004)), "Trim"), (((-0.1, -0.008), (0.98, -0.008)), "Peak"))]


def cap():
    panels, middle = dome((-1, 14, 30, 45, 60, 75, 90))
    panels[2::4, 1:-1] -= 0.007 * unit(panels[2::4, 1:-1] - middle)  # the seams
    top = sheet(np.hstack([panels[:, :1] * 0.8 + middle * 0.2, panels[:, :1] - 0.002 * Y, panels]), "Cap", closed=True)
    top.field = crown
    x = np.linspace(0, 1, 4)
    pennant = [top.decal(-0.042 + 0.012 * x[::3], 0.255, 0.385, "Peak", 0.008, 5),
               top.decal(-0.024 + 0.085 * x, 0.315 + 0.035 * x, 0.385 - 0.034 * x, "Peak", 0.008)]
    place = CAP_TILT @ (0, 0.457, -0.025)
    button = carve(lambda p: egg(p, place, (0.03, 0.016, 0.03)), place - 0.06, place + 0.06, 0.006, 36, "Peak")
    return [top, button] + peak() + pennant + under_hat(), dict(Cap="F3F7F6", Peak=b("1B4F63", "CC4450"), Trim="F4B938")


def visor():
    band, middle = dome((-1, 7, 12, 21))
    inner = band * 0.85 + middle * 0.15
    rows = [np.hstack([inner[:, :1], band[:, :2]]), band[:, 1:3], np.hstack([band[:, 2:], inner[:, 3:]])]
    strips = [sheet(row, paint, closed=True) for row, paint in zip(rows, ("Cap", "Trim", "Cap"))]
    return strips + peak() + under_hat(0.12), dict(Cap="F3F7F6", Peak="F3F7F6", Trim=b("F4B938", "DE5560"))


def straw_hat():
    a = np.linspace(0, 2 * np.pi, 24, endpoint=False)

    def ring(size, y, curl=0):
        return np.c_[0.335 * size * np.sin(a), y + curl * (np.sin(a) ** 2 - 0.5), 0.38 * size * np.cos(a) - 0.025] @ CAP_TILT.T

    wide, curl = b(1.68, 1.85), b(0.08, -0.03)
    strips = (([(0.8, 0.115), (wide, 0.1, curl)], "StrawShade"),
              ([(wide, 0.1, curl), (wide + 0.03, 0.11, curl), (wide, 0.122, curl), (1.3, 0.13, curl / 4), (1.02, 0.14)], "Straw"),
              ([(1.02, 0.135), (1, 0.245)], "Band"),
              ([(0.99, 0.24), (0.93, 0.42), (0.82, 0.49), (0.6, 0.5), (0.35, 0.475), (0.001, 0.47)], "Straw"))
    parts = [sheet(np.stack([ring(*row) for row in rows], 1), paint, closed=True) for rows, paint in strips]
    return parts + under_hat(), dict(Straw="E8CF94", StrawShade="D2B674", Band=b("174150", "B9323E"))


HATS = dict(HatCap=cap, HatVisor=visor, HatStraw=straw_hat)
