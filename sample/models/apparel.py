"""Shirts with their arms, trousers with their legs, shoes and gloves. Each comes with the colours of its paints."""
import functools

import numpy as np

from clay import blend, block, both_sides, carve, common, dab, egg, loft, sheet, strand, surface
from maths import X, Y, Z, ramp, spline, turn, unit
from rig import ANKLE, FIST, FOREARM, HIP, SHOULDER, SLANT, SPREAD, UPPER_ARM, along_arm, b

WAIST = 3.35  # the belt's middle: shirts end and trousers begin under it
SHORT_SLEEVE = b(0.64, 0.46)
CHALK, INK = "F3F7F6", "174150"
CREAM, FERN, LEMON = "F6EFDC", "3F9460", "FFD94A"


def waist_row(y, slack=0):
    return y, b(0.44, 0.375) + slack, b(0.31, 0.255) + slack, b(-0.3, -0.265) - slack


def sleeve_rows(hem):
    top = b([(-0.3, 0.186, 0.2, -0.2), (-0.05, 0.15, 0.17, -0.17)], [(-0.28, 0.138, 0.155, -0.155), (-0.08, 0.1, 0.125, -0.125)])
    if hem == SHORT_SLEEVE:
        return [b((-hem, 0.176, 0.19, -0.185), (-hem, 0.142, 0.152, -0.15))] + top
    width = lambda y: b(1, 0.85) * np.interp(y, (0.7, 1.0, 1.25, 1.55, 1.8), (0.175, 0.16, 0.162, 0.13, 0.102))
    return [(-y, width(y), width(y) + 0.008, -width(y) - 0.008) for y in (hem, hem - 0.2, 1.0, 0.7)] + top


def shirt_field(p, hem=SHORT_SLEEVE):
    q, arm = both_sides(p), along_arm(p)
    trunk = loft(p, [waist_row(3.28, -0.04), waist_row(3.39, -0.015), waist_row(3.49, b(0.02, -0.005))] + b(
        [(3.8, 0.452, 0.335, -0.305), (4.25, 0.51, 0.375, -0.37), (4.55, 0.52, 0.3, -0.36), (4.75, 0.42, 0.17, -0.28),
         (4.92, 0.19, 0.06, -0.22)],
        [(3.75, 0.345, 0.265, -0.24), (4.25, 0.405, 0.29, -0.31), (4.55, 0.41, 0.23, -0.3), (4.73, 0.32, 0.13, -0.25),
         (4.88, 0.15, 0.04, -0.19)]), 2.35)
    trunk = blend(0.1, trunk, strand(q, (0.1, b(4.82, 4.78), -0.09, 0.11), b((0.48, 4.66, -0.05, 0.14), (0.43, 4.6, -0.05, 0.12))))
    if b(False, True):
        trunk = blend(0.12, trunk, strand(q, (0, 4.23, 0.17, 0.15), (0.16, 4.22, 0.2, 0.17)))
    gather = np.sin(np.arctan2(q[:, 0], q[:, 2]) * 11 + p[:, 1] * 5)  # folds where the shirt is tucked in
    trunk += 0.008 * gather * ramp(p[:, 1], 3.85, 3.5) * ramp(p[:, 1], 3.39, 3.5)
    deltoid = egg(arm, (-0.015, -0.08, 0), b((0.185, 0.22, 0.2), (0.145, 0.2, 0.158)))
    return blend(0.07, trunk, blend(0.03, deltoid, loft(arm, sleeve_rows(hem), rim=0.02)))


def collar(field):
    """Each half follows two lines from the collar's point to the nape: the fold, and the edge on the shirt."""
    lines = spline(range(6), [
        (0.02, 4.7, 0.25, 0.165, 4.615, 0.3), (0.12, 4.84, 0.14, 0.255, 4.76, 0.15), (0.195, 4.935, 0.02, 0.3, 4.85, 0),
        (0.19, 4.975, -0.13, 0.28, 4.86, -0.17), (0.11, 4.99, -0.23, 0.16, 4.86, -0.28),
        (0, 4.995, -0.26, 0, 4.86, -0.3)], np.linspace(0, 5, 11))
    fold, edge = ((line + 0.05 * Z) * b(1, (0.82, 1, 0.82)) - (0, b(0, 0.035), 0.05) for line in np.split(lines, 2, 1))
    heart = np.tile((0, 4.5, -0.05), (len(fold), 1))
    lying = lambda line, lift: surface(lambda p: field(p) - lift, heart, 2 * line - heart)
    fold[:2], inwards = lying(fold, 0.026)[:2], unit((heart - fold) * (1, 0, 1))
    middle = (lying(edge, 0.02) + fold) / 2 - 0.016 * inwards + 0.008 * Y
    half = np.stack([lying(edge, -0.005), lying(edge, 0.022), middle, fold - 0.008 * inwards, fold + 0.014 * inwards,
                     fold + 0.035 * inwards - 0.08 * Y * ramp(fold[:, 1:2], 4.7, 4.9)], 1)
    return sheet(np.r_[half, half[-2::-1] * (-1, 1, 1)], "Collar")


def placket(cloth):
    u, drop = np.array([-1, -0.7, 0, 0.7, 1]), b(0, 0.035)
    arc = np.sqrt(1.0001 - u * u)
    strip = cloth.decal(0.034 * u, 4.4 - drop - 0.015 * arc, 4.665 - drop + 0.04 * abs(u), "Collar", 0.006, 5)
    return [strip] + [cloth.decal(0.013 * u, y - drop - 0.013 * arc, y - drop + 0.013 * arc, "Cloth", 0.005, 2)
                      for y in (4.47, 4.58)]


def beside_sleeves(p):
    """Negative on the trunk, positive on the sleeves."""
    across, up, _ = along_arm(p).T
    return np.minimum(abs(p[:, 0]) - b(0.47, 0.41), across + 0.26)


def band(cloth, top, bottom, paint, dip=0):
    """A band round the trunk, or a chevron with a `dip`."""
    for y, colour in ((top, paint), (bottom, "Cloth")):
        cloth.paint(lambda p: np.maximum(p[:, 1] - y - dip * abs(p[:, 0]), beside_sleeves(p)), colour)


def shirt(hem, pattern, buttoned=True):
    field, reach = functools.partial(shirt_field, hem=hem), 0.8 + 0.75 * hem
    cloth = carve(field, (-reach, 3.15, -0.5), (reach, 5.05, 0.5), 0.013, 1550 + 450 * (hem > 1), "Cloth",
                  lambda p: p[:, 1] - np.where(abs(p[:, 0]) < 0.8, 3.32, 0), symmetric=True, blur=0.02)
    down_sleeve = lambda y: lambda p: np.maximum(along_arm(p)[:, 1] + y, -0.27 - along_arm(p)[:, 0])
    for y in (0.86, 1.0, 1.14) if hem > 1 else ():
        cloth.cut(down_sleeve(y))
    pattern(cloth)
    cloth.paint(down_sleeve(hem - (0.06 if hem < 1 else 0.11)), "Cuff")
    details = placket(cloth) if buttoned else []
    opening = lambda p: b(4.66, 4.625) + b(1.0, 1.2) * abs(p[:, 0]) + 0.3 * ramp(p[:, 2], -0.05, -0.2) - p[:, 1]
    return [cloth.only(~cloth.within(opening)), collar(field)] + details + forearms(hem)


def plain_shirt():
    def pattern(cloth):
        for top, paint in b(((4.13, "Collar"), (4.05, "Accent")), ()):
            band(cloth, top, top - 0.08, paint)

    return shirt(SHORT_SLEEVE, pattern), dict(Cloth=b("3592CE", "DE5560"), Collar=CHALK, Cuff=CHALK, Accent=INK)


def meadow_shirt():
    def yoke(cloth):
        for y, paint in ((4.36, "Collar"), (4.42, "Accent")):
            cloth.paint(lambda p: y - p[:, 1] - 0.9 * np.maximum(abs(p[:, 0]) - 0.45, 0), paint)

    return shirt(SHORT_SLEEVE, yoke), dict(Cloth=b("F4B938", "BBA6EC"), Collar=CHALK, Cuff=CHALK, Accent=b(INK, "5B3F82"))


def harbour_shirt():
    def hoops(cloth):
        for top in (4.32, 4.1, 3.88, 3.66):
            band(cloth, top, top - 0.085, "Accent")

    return shirt(1.36, hoops), dict(Cloth=b("1B6FA3", CHALK), Accent=b(CHALK, "1B6FA3"), Collar=b(CHALK, "1B6FA3"),
                                    Cuff=b(CHALK, "1B6FA3"))


def summit_jumper():
    def chevrons(cloth):
        band(cloth, 4.12, 4.02, "Collar", 0.45)
        band(cloth, 3.96, 3.91, "Accent", 0.45)

    return shirt(1.79, chevrons, buttoned=False), dict(Cloth="B9323E", Collar=CHALK, Cuff="8E2430", Accent="F4B938")


def lemon_shirt():
    def deckchair(cloth):
        for x, paint in ((0.42, "Accent"), (0.3, "Cloth"), (0.18, "Accent"), (0.06, "Cloth")):
            cloth.paint(lambda p: np.maximum(abs(p[:, 0]) - b(1, 0.74) * x, beside_sleeves(p)), paint)

    return shirt(SHORT_SLEEVE, deckchair), dict(Cloth=CHALK, Accent=LEMON, Collar=INK, Cuff=INK)


def fern_shirt():
    def neckline(cloth):
        for top, bottom in ((4.4, 4.33), (4.29, 4.265)):
            band(cloth, top, bottom, "Accent", 1.15)

    return shirt(SHORT_SLEEVE, neckline), dict(Cloth=CREAM, Accent=FERN, Collar=FERN, Cuff=FERN)


def arm_field(p):
    """The hanging left arm, its hand closed round a grip."""
    limb = loft(p / (b(1, 0.85), 1, b(1, 0.85)), [
        (-1.95, 0.064, 0.088, -0.088), (-1.82, 0.072, 0.09, -0.09), (-1.55, 0.1, 0.112, -0.112),
        (-1.22, 0.134, 0.142, -0.138), (-1.0, 0.126, 0.12, -0.134), (-0.7, 0.145, 0.163, -0.155),
        (-0.3, 0.145, 0.155, -0.155)])
    h, r = p + (UPPER_ARM + FOREARM) * Y, b(0.034, 0.03)
    shaft, under = turn(X, -SLANT) @ -Y, turn(X, -SLANT) @ -Z
    at = lambda along, degrees, out, radius: (*(FIST + along * shaft + out * (
        np.cos(np.radians(degrees)) * X + np.sin(np.radians(degrees)) * under)), radius)
    places = np.array([-1.5, -0.5, 0.5, 1.55]) * r * 1.9
    palm = blend(0.035, *(strand(h, (0, -0.04, s * 0.35, r * 1.35), at(s, 5, 0.085, r * 1.15)) for s in places))
    fingers = blend(0.006, *(strand(h, at(s, 5, 0.085, r * 1.1), at(s + 0.01, 75, 0.095, r),
                                    at(s + 0.01, 145, 0.085, r * 0.95), at(s, 210, 0.07, r * 0.85), steps=2)
                             for s in places))
    thumb = strand(h, (-0.025, -0.08, 0.03, r * 1.7), at(0.06, 272, 0.105, r * 1.25), at(0.165, 250, 0.066, r), steps=2)
    return blend(0.04, limb, blend(0.012, blend(0.03, palm, thumb), fingers))


@functools.cache
def arm_and_hand():
    """Both are cut from one mesh, so no seam is visible."""
    mesh = carve(arm_field, (-0.26, -2.46, -0.26), (0.2, -0.25, 0.28), 0.007, 740, "Skin",
                 lambda p: b(-0.5, -0.34) - p[:, 1], blur=0.01)
    for y in (-0.86, -1.0, -1.14, -1.5, -1.88):
        mesh.cut(lambda p: p[:, 1] - y)
    below = mesh.within(lambda p: p[:, 1] + 1.8)
    return mesh.only(~below), mesh.only(below)


def on_both_shoulders(part):
    return part.moved(SHOULDER, turn(Z, SPREAD)).pair()


def forearms(hem):
    """The part of the arms that such sleeves leave bare."""
    arm, _ = arm_and_hand()
    return on_both_shoulders(arm.only((arm.points[arm.triangles, 1] < 0.15 - hem).any(1)))


def hands():
    return on_both_shoulders(arm_and_hand()[1])


def gloves(gauntlet):
    """A gauntlet has a wide cuff, and a stripe over the knuckles."""
    hand = arm_and_hand()[1]
    hand = hand.only(np.full(len(hand.triangles), True))
    hand.materials[:] = "Glove"
    for y, paint in ((-2.07, "Accent"), (-2.11, "Glove")) if gauntlet else ():
        hand.paint(lambda p: p[:, 1] - y, paint)
    y = hand.points[:, 1:2]
    glove = hand.moved(hand.normals * (y < -1.803) * (0.005 + 0.012 * gauntlet * (y > -1.885)))
    glove.materials = np.where(glove.points[glove.triangles, 1].mean(1) > -1.88, "Accent", glove.materials)
    return on_both_shoulders(glove)


def from_leg(p):
    """Converts points to the space of the left leg, which leans a little."""
    return both_sides(p) - np.outer(np.interp(p[:, 1], (ANKLE[1], HIP[1]), (ANKLE[0], HIP[0] - 0.025)), X)


LONG_LEG = b([(0.23, 0.168, 0.22, -0.19), (0.6, 0.168, 0.18, -0.185), (1.25, 0.198, 0.195, -0.24), (1.68, 0.205, 0.23, -0.21)],
             [(0.33, 0.128, 0.145, -0.14), (0.6, 0.13, 0.135, -0.15), (1.25, 0.17, 0.155, -0.215), (1.68, 0.168, 0.19, -0.17)])


def trousers(lower_rows, pattern=lambda cloth: None):
    def field(p):
        seat = loft(p, [(2.66, 0.2, 0.08, -0.18), (2.84, 0.43, b(0.23, 0.19), -0.33), (3.05, 0.47, b(0.31, 0.26), -0.36),
                        waist_row(3.3), waist_row(3.385)], 2.35, 0.02)
        leg = loft(from_leg(p), lower_rows + b([(2.3, 0.245, 0.285, -0.265), (2.8, 0.255, 0.285, -0.31)],
                                               [(2.3, 0.228, 0.25, -0.24), (2.8, 0.27, 0.25, -0.32)]) +
                   [(3.05, 0.21, 0.22, -0.26), (3.28, 0.1, 0.08, -0.12)], 1.9, 0.02)
        creased = dab(p, (0, 0.5, 0.1), (9, 0.17, 0.25)) + dab(p, (0, 1.68, -0.2), (9, 0.18, 0.2))  # ankles and knees
        return blend(0.07, seat, leg + 0.009 * creased * np.sin((p[:, 1] + 0.6 * p[:, 2]) * 26))

    hem = lower_rows[0][0]
    cloth = carve(field, (-0.7, hem - 0.07, -0.46), (0.7, 3.5, 0.42), 0.014, 1320 - 280 * hem, "Cloth",
                  lambda p: 3.37 - p[:, 1], symmetric=True, blur=0.02)
    for y in (1.52, 1.68, 1.84):
        cloth.cut(lambda p: p[:, 1] - y)
    pattern(cloth)
    a = np.linspace(0, 2 * np.pi, 28, endpoint=False)
    out = np.c_[np.sin(a), 0 * a, np.cos(a)]
    ring = surface(field, WAIST * Y + 0 * out, WAIST * Y + out)
    belt = sheet(np.stack([ring + out * r + y * Y * b(1, 0.85) for r, y in (
        (0, -0.058), (0.018, -0.048), (0.016, 0.048), (-0.04, 0.06))], 1), "Belt", closed=True)
    buckle = carve(lambda p: block(p, ring[0], (0.065, 0.052, 0.03)), ring[0] - 0.1, ring[0] + 0.1, 0.006, 60, "Metal")
    return [cloth, belt, buckle]


def legs(hem, paints):
    """Legs from the hem into the shoes. `paints` are (height below which the paint applies, paint)."""
    rows = np.array([(0.3, 0.1, 0.11, -0.11), (0.55, 0.102, 0.1, -0.115), (1.2, 0.165, 0.135, -0.215),
                     (1.55, 0.15, 0.15, -0.16), (1.72, 0.16, 0.19, -0.155), (2.3, 0.21, 0.24, -0.22), (2.5, 0.2, 0.22, -0.21)])
    rows[:, 1:] *= np.interp(rows[:, 0], (0.55, 1.2), (b(1, 0.92), b(1, 0.87)))[:, None]
    leg = carve(lambda p: loft(from_leg(p), rows), (0.02, 0.24, -0.3), (0.6, 2.56, 0.3), 0.012, 60 + 130 * hem, "Skin",
                lambda p: np.minimum(hem + 0.1 - p[:, 1], p[:, 1] - 0.33), blur=0.02)
    for y in (1.52, 1.68, 1.84):
        leg.cut(lambda p: p[:, 1] - y)
    for y, paint in paints:
        leg.paint(lambda p: p[:, 1] - y, paint)
    return [part for paint in sorted(set(leg.materials)) for part in leg.only(leg.materials == paint).pair()]


def turn_ups(cloth, height):
    cloth.paint(lambda p: p[:, 1] - height, "Cuff")


def plain_trousers():
    return trousers(LONG_LEG), dict(Cloth=b("D9DEDA", "24506A"), Belt=b(INK, CHALK), Metal="C6D0D4")


def meadow_shorts():
    hem = b((1.93, 0.225, 0.255, -0.235), (2.12, 0.208, 0.235, -0.22))
    parts = trousers([hem], lambda cloth: turn_ups(cloth, hem[0] + 0.08)) + legs(hem[0], [(0.6, "Sock")])
    return parts, dict(Cloth=b("C9B58C", CHALK), Cuff=b("B5A076", "DCE4E2"), Belt="6B4528", Metal="F4B938", Sock=CHALK)


def harbour_trousers():
    rows = b(LONG_LEG, [(0.85, 0.15, 0.145, -0.18)] + LONG_LEG[2:])

    def piping(cloth):
        for z, paint in ((0.015, "Cuff"), (-0.045, "Cloth")):
            cloth.paint(lambda p: np.maximum(p[:, 2] - z, 0.06 - from_leg(p)[:, 0]), paint)
        turn_ups(cloth, rows[0][0] + 0.1)

    parts = trousers(rows, piping) + (legs(rows[0][0], [(0.52, "Sock")]) if b(False, True) else [])
    return parts, dict(Cloth=b("1B3A52", "47A3D8"), Cuff=CHALK, Belt=CHALK, Metal="C6D0D4", Sock=CHALK)


def summit_plus_fours():
    rows = np.array([(1.22, 0.18, 0.16, -0.225), (1.32, 0.19, 0.17, -0.23), (1.46, 0.245, 0.25, -0.28), (1.8, 0.24, 0.27, -0.25)])
    rows[:, 1:] *= b(1, 0.88)
    socks = legs(1.22, [(9, "Sock"), (1.08, "SockBand"), (1.02, "Sock"), (0.96, "SockBand"), (0.9, "Sock")])
    parts = trousers([tuple(row) for row in rows], lambda cloth: turn_ups(cloth, 1.32)) + socks
    return parts, dict(Cloth="4A4F5A", Cuff="B9323E", SockBand="B9323E", Belt="22252B", Metal="F4B938", Sock=CHALK)


def lemon_shorts():
    return meadow_shorts()[0], dict(Cloth=INK, Cuff=LEMON, Belt=CHALK, Metal="C6D0D4", Sock=CHALK)


def fern_trousers():
    return harbour_trousers()[0], dict(Cloth=CREAM, Cuff=FERN, Belt=FERN, Metal="F4B938", Sock=CHALK)


def shoes(paints, sole=0.045, welt=0.012, toe=0.115):
    """`paints` are (z behind which the paint applies, paint)."""
    def field(p):
        p = p / (b(1, 0.86), 1, b(1, 0.93))
        lying = np.c_[p[:, 0], p[:, 2], abs(p[:, 1] - 0.04)]
        upper = loft(lying, [(z, half, top, -top) for z, half, top in (
            (-0.2, 0.05, 0.2), (-0.14, 0.108, 0.27), (0.08, 0.125, 0.29), (0.3, 0.15, 0.19), (0.48, 0.152, 0.135),
            (0.63, toe, toe - 0.005), (0.71, 0.04, 0.07))], 2.5, 0.05)
        sock = strand(p, (0, 0.2, 0, 0.1), (0, 0.5, 0, 0.085))
        return blend(0.02, common(0.02, upper - welt * ramp(p[:, 1], sole + 0.045, sole + 0.015), -p[:, 1]), sock)

    shoe = carve(field, (-0.22, -0.04, -0.28), (0.22, 0.64, 0.8), 0.009, 260, "Shoe", lambda p: 0.5 - p[:, 1], True)
    for z, paint in paints:
        shoe.paint(lambda p: p[:, 2] - 0.3 * p[:, 1] - z, paint)
    shoe.paint(lambda p: p[:, 1] - sole, "Sole")
    return shoe.moved(ANKLE * (1, 0, 1)).pair()


SHIRTS = dict(ShirtPlain=plain_shirt, ShirtMeadow=meadow_shirt, ShirtHarbour=harbour_shirt, ShirtSummit=summit_jumper,
              ShirtLemon=lemon_shirt, ShirtFern=fern_shirt)
TROUSERS = dict(PantsPlain=plain_trousers, PantsMeadow=meadow_shorts, PantsHarbour=harbour_trousers,
                PantsSummit=summit_plus_fours, PantsLemon=lemon_shorts, PantsFern=fern_trousers)
SHOES = dict(
    ShoesPlain=lambda: (shoes([(0.27, "Accent"), (0.1, "Shoe")]), dict(Shoe=CHALK, Accent=b(INK, "DE5560"), Sole="22343C")),
    ShoesMeadow=lambda: (shoes([(0.46, "Accent"), (0.22, "Shoe")], toe=0.09), dict(Shoe="8A5A36", Accent="F1E6D0", Sole="3A2618")),
    ShoesHarbour=lambda: (shoes([(0.26, "Sole"), (0.22, "Shoe"), (0.16, "Sole"), (0.12, "Shoe")], 0.085, 0.022, 0.13),
                          dict(Shoe="26586A", Sole=CHALK)),
    ShoesSummit=lambda: (shoes([(0.36, "Accent"), (0.27, "Shoe"), (0.2, "Accent"), (0.11, "Shoe")], 0.07, 0.018),
                         dict(Shoe="4A4F5A", Accent="B9323E", Sole=CHALK)),
    ShoesLemon=lambda: (shoes([(0.46, "Accent"), (0.22, "Shoe")], 0.07, 0.018, 0.13),
                        dict(Shoe=CHALK, Accent=LEMON, Sole=INK)),
    ShoesFern=lambda: (shoes([(0.46, "Accent"), (0.22, "Shoe")], toe=0.09), dict(Shoe=CREAM, Accent=FERN, Sole="6B4528")))
GLOVES = dict(GlovesMeadow=lambda: (gloves(False), dict(Glove="FFFFFF", Accent=b(INK, "DE5560"))),
              GlovesHarbour=lambda: (gloves(True), dict(Glove="47A3D8", Accent=CHALK)))
