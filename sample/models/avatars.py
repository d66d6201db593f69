"""Golfers: a skeleton, and what hangs on it. They look along -z, so their left hand is at -x."""
from shapes import Model, Ring, material, write_bundle

COLORS = {"FaceSkin": "D3AD88", "ArmSkin": "D3AD88", "HandSkin": "D3AD88", "Eyes": "0B2A36", "Lips": "A35A52",
          "Hair": "4C2C10", "HairBrow": "4C2C10", "Cloth": "E3EBEA", "Belt": "14232B", "Shoe": "F3F7F6",
          "Sole": "14232B", "Glove": "FFFFFF"}
SIDES = (("l", -1), ("r", 1))


class Body:
    def __init__(self, height, shoulders, waist, hips):
        self.scale, self.shoulders, self.waist, self.hips = height / 5.9, shoulders, waist, hips
        self.head = 5.0 * self.scale

    def ring(self, y, rx, rz, x=0, z=0, bone=None, power=2):
        return Ring(y * self.scale, rx, rz, x, z, bone, power)

    def arm(self, y):
        """How far out the arm is at a height: they hang a little away from the body."""
        return self.shoulders + 0.06 + (4.6 - y) * 0.13

    def bones(self):
        place = lambda name, parent, x, y, z=0: f"{name} {parent} {x:.3f} {y * self.scale:.3f} {z}"
        bones = [place("hips", "root", 0, 3.1), place("spine", "hips", 0, 3.6), place("chest", "spine", 0, 4.2),
                 place("head", "chest", 0, 5.0)]
        for side, sign in SIDES:
            bones += [place(f"arm_{side}", "chest", sign * self.arm(4.6), 4.6),
                      place(f"forearm_{side}", f"arm_{side}", sign * self.arm(3.75), 3.75),
                      place(f"hand_{side}", f"forearm_{side}", sign * self.arm(2.95), 2.95),
                      place(f"leg_{side}", "hips", sign * 0.27, 3.0), place(f"shin_{side}", f"leg_{side}", sign * 0.28, 1.6),
                      place(f"foot_{side}", f"shin_{side}", sign * 0.29, 0.3)]
        return bones + [place("club", "hand_r", self.arm(2.7), 2.7, -0.1)]

    def shirt(self):
        model = Model(["hips", "spine", "chest", "arm_l", "arm_r", "forearm_l", "forearm_r", "hand_l", "hand_r"])
        w, s = self.waist, self.shoulders
        model.part("Shirt", "Cloth").stack(
            [self.ring(3.05, self.hips, 0.33, bone="hips", power=2.6), self.ring(3.6, w, 0.3, bone="spine", power=2.6),
             self.ring(4.2, s * 0.88, 0.36, bone="chest", power=2.6), self.ring(4.62, s, 0.3, bone="chest", power=2.4),
             self.ring(4.82, s * 0.55, 0.22, bone="chest"), self.ring(4.97, 0.2, 0.2, bone="chest")], 14)
        for side, sign in SIDES:
            x = lambda y: sign * self.arm(y)
            model.stack([self.ring(3.98, 0.19, 0.19, x(3.98), bone=f"arm_{side}"),
                         self.ring(4.4, 0.2, 0.2, x(4.4) - sign * 0.05, bone=f"arm_{side}"),
                         self.ring(4.66, 0.15, 0.17, x(4.66) - sign * 0.2, bone=f"arm_{side}")], 8)
        model.part("Arms", "ArmSkin")
        for side, sign in SIDES:
            model.stack([self.ring(y, r, r, sign * self.arm(y), bone=f"{bone}_{side}")
                         for y, r, bone in ((2.9, 0.09, "forearm"), (3.5, 0.13, "forearm"), (4.1, 0.15, "arm"))], 8)
        for side, sign in SIDES:
            self.hand(model.part(f"hand_{side}_mesh", "HandSkin"), side, sign, 1)
        return model

    def hand(self, model, side, sign, size):
        model.stack([self.ring(y, rx * size, rz * size, sign * self.arm(y), -0.02, f"hand_{side}")
                     for y, rx, rz in ((2.45, 0.04, 0.07), (2.6, 0.065, 0.12), (2.8, 0.07, 0.12), (2.95, 0.08, 0.085))], 8)

    def gloves(self):
        model = Model(["hand_l", "hand_r"])
        for (side, sign), name in zip(SIDES, ("left", "right")):
            self.hand(model.part(f"glove_{name}", "Glove"), side, sign, 1.15)
        return model

    def pants(self):
        model = Model(["hips", "leg_l", "leg_r", "shin_l", "shin_r"])
        model.part("Pants", "Cloth").stack([self.ring(2.72, self.hips * 0.97, 0.31, bone="hips", power=2.6),
                                            self.ring(3.08, self.hips * 0.98, 0.32, bone="hips", power=2.6)], 14)
        for side, sign in SIDES:
            model.stack([self.ring(y, r, r * 1.1, sign * x, bone=f"{bone}_{side}")
                         for y, r, x, bone in ((0.22, 0.17, 0.3, "shin"), (1.6, 0.2, 0.27, "shin"), (2.8, 0.24, self.hips - 0.24, "leg"))],
                        10)
        return model

    def shoes(self):
        model = Model(["foot_l", "foot_r"])
        for name, heights in (("Sole", ((0, 0.16, 0.45), (0.06, 0.17, 0.46))),
                              ("Shoe", ((0.06, 0.16, 0.44), (0.2, 0.14, 0.36), (0.34, 0.12, 0.16)))):
            model.part(name + "s", name)
            for side, sign in SIDES:
                model.stack([self.ring(y, rx, rz, sign * 0.3, 0.16 - rz * 0.72, f"foot_{side}", 2.4)
                             for y, rx, rz in heights], 10)
        return model

    # What follows hangs on the head as it is, and is measured from its joint.

    @staticmethod
    def face(width, jaw, eyes):
        model = Model().part("Face", "FaceSkin").stack(
            [Ring(-0.15, 0.16, 0.17, z=0.04), Ring(0.05, 0.17, 0.18, z=0.04), Ring(0.1, jaw, 0.24, z=-0.03),
             Ring(0.3, width, 0.33, z=0), Ring(0.52, width * 1.04, 0.36, z=0.02), Ring(0.72, width * 0.9, 0.31, z=0.03),
             Ring(0.86, width * 0.45, 0.16, z=0.04)], 14)
        model.ball((0, 0.36, -0.34), (0.04, 0.08, 0.06), sides=6, rows=3)
        for _, sign in SIDES:
            model.ball((sign * width * 1.02, 0.4, 0.04), (0.03, 0.09, 0.06), sides=6, rows=3)
        model.part("Eyes", "Eyes")
        for _, sign in SIDES:
            model.ball((sign * 0.12, 0.46, -0.31), (0.035, eyes, 0.03), sides=6, rows=3)
        model.part("Mouth", "Lips").ball((0, 0.2, -0.3), (0.08, 0.018, 0.02), sides=6, rows=3)
        model.part("Brows", "HairBrow")
        for _, sign in SIDES:
            model.ball((sign * 0.12, 0.55, -0.325), (0.07, 0.014, 0.025), sides=6, rows=3)
        return model

    def hair(self, length, fullness, tail=0):
        """From the neck or the ears up, open towards the face."""
        model, top = Model(["head"]), self.head
        r = 0.35 * fullness
        rings = [Ring(top + y, rx, rz, z=z, bone="head") for y, rx, rz, z in (
            (0.5 - length, r * 0.85, 0.14, 0.24), (0.5, r * 1.03, 0.24, 0.17), (0.65, r * 1.04, 0.29, 0.12),
            (0.7, r * 1.05, 0.38, 0.02), (0.86, r * 0.92, 0.33, 0.03), (0.97, r * 0.5, 0.2, 0.04))]
        model.part("Hair", "Hair").stack(rings, 12)
        if tail:
            model.ball((0, top + 0.45 - tail / 2, 0.46), (0.09, tail / 2, 0.09), "head")
        return model

    @staticmethod
    def hat(crown, brim, peak):
        """With the hair that still shows below it."""
        model = Model().part("HatHair", "Hair").stack(
            [Ring(0.2, 0.27, 0.12, z=0.2), Ring(0.45, 0.35, 0.22, z=0.16), Ring(0.66, 0.36, 0.33, z=0.06)], 12)
        model.part("Hat", "Cloth")
        if brim:
            model.stack([Ring(0.64, brim, brim), Ring(0.67, brim, brim), Ring(0.69, 0.38, 0.4)], 16)
        model.stack([Ring(0.62, 0.385, 0.41, z=0.01), Ring(0.74, 0.385, 0.41, z=0.01)] +
                    ([Ring(0.9, 0.33, 0.35, z=0.01), Ring(1.0, 0.16, 0.17, z=0.01)] if crown else []), 14)
        if peak:
            model.stack([Ring(0.62, 0.3, 0.3, z=-0.36), Ring(0.65, 0.3, 0.3, z=-0.36)], 12)
        return model


def write(name, body, hairs):
    files = {"Skeleton.obj": Model(body.bones())}
    for i, face in enumerate(((0.31, 0.22, 0.035), (0.32, 0.2, 0.045), (0.33, 0.25, 0.03), (0.3, 0.19, 0.04))):
        files[f"Head{i + 1}.obj"] = body.face(*face)
    for i, hair in enumerate(hairs):
        files[f"Hair{i + 1}.obj"] = body.hair(*hair)
    files |= {"Shirt.obj": body.shirt(), "Pants.obj": body.pants(), "Shoes.obj": body.shoes(), "Gloves.obj": body.gloves(),
              "HatVisor.obj": body.hat(False, 0, True), "HatCap.obj": body.hat(True, 0, True),
              "HatStraw.obj": body.hat(True, 0.75, False)}
    files |= {f"{title}.material": material(title, color) for title, color in COLORS.items()}
    write_bundle(f"avatars/{name}", files)


def build():
    write("male", Body(5.9, 0.62, 0.45, 0.43), ((0.1, 1), (0.12, 1.06), (0.14, 1.14)))
    write("female", Body(5.5, 0.52, 0.37, 0.45), ((0.5, 1.04), (0.12, 1, 0.75), (0.35, 1.16), (0.85, 1.02)))
