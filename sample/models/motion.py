"""Clips from key poses. A key says where hips, hands and club are; arms and legs follow by two-bone IK."""
import numpy as np

from maths import X, Y, Z, angle_about, frame, length, ramp, spline, turn, unit
from rig import ANKLE, BONES, FIST, FOREARM, HAND_GAP, REST, SIDES, SIZE, SLANT, SPREAD, TIP, TOE, UPPER_ARM

STRAIGHT = 0.992 * (UPPER_ARM + FOREARM)  # a locked elbow would snap
# The shaft is this far behind the ball's centre. It can't lean instead, because the client mirrors only a club's head.
BEHIND = 0.11
BALL, PLANE = np.array([-BEHIND, 0.07, 0]) / SIZE, turn(X, -35)


def key(hips, pelvis, chest, head, hands=None, shaft=(0, -1, 1), toe=(0, 1, 1), reach=1, heel=0, elbows=-0.3, knee=0,
        shrug=0):
    """The target lies towards +x, the ball towards +z.

    hips: their place over the stance's middle. pelvis, chest, head: (bend towards the ball, tilt away from the
    target, turn about the spine towards the target). hands: their direction from between the shoulders, or None
    to put the club on the ball. reach: 1 has the longer arm straight. shaft, toe: where the club and its head point.
    heel: the rear heel's lift. elbows: how far forward they point. knee: how far the front one points inwards.
    shrug: the front shoulder up and the rear one down, as the rear hand sits lower on the grip.
    """
    return dict(locals())


def stance(middle, feet, club, arms=None):
    """The middle between the feet; each toe tip from there (x, z, turn); the club's length.

    Smaller bodies stand further from the ball, because their clubs are as long. `arms` poses arms that don't swing.
    """
    away = 0 if arms else np.array([BEHIND, 0, 0.4 * (club / SIZE - club)])
    return dict(middle=np.subtract(middle, away), feet=feet, club=club / SIZE, arms=arms)


def bend(start, end, first, second, pole):
    """Two-bone IK: where the middle joint lies, and the direction it points in."""
    line, span = unit(end - start), min(length(end - start), first + second - 1e-4)
    out, along = unit(pole - line * (pole @ line)), (span ** 2 + first ** 2 - second ** 2) / (2 * span)
    return start + line * along + out * np.sqrt(first ** 2 - along ** 2), out


class Pose:
    """Every bone's turn from rest and its place, both in the ball's space."""

    def __init__(self, k, stance):
        self.turns, self.places = {}, {}
        lean = lambda a: turn(Z, a[1]) @ turn(X, a[0]) @ turn(Y, a[2])
        pelvis, chest, head = (np.array(k[name]) for name in ("pelvis", "chest", "head"))
        self.turns["hips"], self.places["hips"] = lean(pelvis), np.add(stance["middle"], k["hips"])
        for bone, angles in dict(spine=(pelvis + chest) / 2, chest=chest, neck=(chest + head) / 2, head=head).items():
            self.set(bone, lean(angles))
        self.set("tail", frame(Y + 0.3 * self.turns["head"] @ Y, self.turns["head"] @ Z))  # hair hangs
        for (s, sign), (x, z, yaw) in zip(SIDES, stance["feet"]):
            heel = k["heel"] * (s == "R")
            self.leg(s, sign, np.add(stance["middle"], (x, 0, z)), yaw + 0.98 * heel * ramp(heel, 0, 70), heel,
                     -k["knee"] if s == "L" else heel / 40 * (not stance["arms"]))
            towards = self.turns["chest"].T @ unit(k["hands"]) * (not stance["arms"])
            self.set(f"clavicle_{s}", self.turns["chest"] @ turn(Y, -sign * (20 * towards[2] - 16 * sign * towards[0]))
                     @ turn(Z, sign * (23 * ramp(towards[1], -0.1, 0.9) - 5) + k["shrug"]))
        stance["arms"](self) if stance["arms"] else self.hold_club(k)

    def joint(self, bone):
        parent = BONES[bone][0]
        return self.places[parent] + self.turns[parent] @ (REST[bone] - REST[parent])

    def set(self, bone, turned):
        self.turns[bone], self.places[bone] = turned, self.joint(bone)

    def leg(self, s, sign, tip, yaw, heel, knee_swing):
        """The toe's tip stays where it is; the heel rises about the ball of the foot, then about the tip."""
        foot, toe = turn(Y, yaw) @ turn(X, heel), turn(Y, yaw) @ turn(X, max(heel - 28, 0))
        ankle, hip = tip + toe @ (TOE - TIP) + foot @ (ANKLE - TOE), self.joint(f"leg_{s}")
        thigh = REST[f"leg_{s}"] - REST[f"shin_{s}"]
        knee, out = bend(hip, ankle, length(thigh), length(thigh), turn(Y, yaw) @ Z + knee_swing * X)
        self.set(f"leg_{s}", frame(hip - knee, out) @ frame(thigh, Z).T)
        self.set(f"shin_{s}", frame(knee - ankle, out) @ frame(thigh, Z).T)
        self.set(f"ankle_{s}_bnd_jnt", foot)
        self.set(f"toe_{s}", toe)

    def arm(self, s, sign, wrist, pole, hand=None):
        """Shoulder, elbow and wrist are in-between bones, which spread twist and bend, so that nothing is pinched."""
        spread, shoulder = turn(Z, sign * SPREAD), self.joint(f"arm_{s}")
        elbow, out = bend(shoulder, wrist, UPPER_ARM, FOREARM, self.turns["chest"] @ pole)
        hinge = np.cross(out, shoulder - wrist)
        upper, middle, lower = (frame(up, np.cross(hinge, up))
                                for up in (shoulder - elbow, shoulder - wrist, elbow - wrist))
        hand = lower @ turn(Y, sign * 15) @ turn(Z, sign * 32) if hand is None else hand
        rest = self.turns[f"clavicle_{s}"] @ spread
        axis = np.cross(rest @ Y, upper @ Y)
        swing = angle_about(unit(axis), rest @ Y, upper @ Y)
        twist = lambda a, b, share: a @ turn(Y, share * angle_about(a @ Y, a @ X, b @ X))
        halfway = turn(axis, -0.42 * swing) @ twist(turn(axis, swing) @ rest, upper, 0.45)
        for bone, turned in dict(shoulder=halfway, arm=upper, elbow=middle, forearm=lower,
                                 wrist=twist(lower, hand, 0.8), hand=hand).items():
            self.set(f"{bone}_{s}", turned @ spread.T)
        self.set(f"anchor_{s}", hand @ turn(X, -SLANT))

    def hold_club(self, k):
        """Moves the grip along its line as far as both wrists reach. Each hand gives way a little to its forearm."""
        club, line = frame(-np.array(k["shaft"]), k["toe"]), unit(k["hands"])
        self.neck, hands = (self.joint("arm_L") + self.joint("arm_R")) / 2, [club @ turn(X, SLANT)] * 2
        for _ in range(4):
            wrists = [club @ Y * sign * HAND_GAP - hand @ (FIST * (sign, 1, 1)) for sign, hand in zip((1, -1), hands)]
            gaps = [self.neck + wrist - self.joint(f"arm_{s}") for (s, _), wrist in zip(SIDES, wrists)]
            far = min(np.sqrt((gap @ line) ** 2 - gap @ gap + STRAIGHT ** 2) - gap @ line for gap in gaps)
            grip = self.neck + line * k["reach"] * far
            for i, (s, sign) in enumerate(SIDES):
                self.arm(s, sign, grip + wrists[i], (sign * 0.5, -1, k["elbows"]), hands[i])
                elbow = club.T @ (self.places[f"forearm_{s}"] - grip)
                roll, cock = angle_about(Y, Z, elbow + 0.3 * Z), np.degrees(np.arccos(unit(elbow)[1])) - SLANT
                hands[i] = club @ turn(Y, 35 * np.tanh(roll / 50)) @ turn(X, SLANT + 14 * np.tanh(cock / 30))
        self.hang_club(club)

    def hang_club(self, club):
        """The anchor has the club's rotation, so the client can hang the handle on either hand without a turn."""
        for bone in ("anchor_L", "club_handle", "club"):
            self.set(bone, club)


def on_ball(k, stance):
    """Fills in the hands of a key that has none: the shaft tilts until the arms reach as far as the key says."""
    if k["hands"] is not None:
        return k
    k = dict(k, hands=(0, -1, 0.3))
    low, high = 25, angle_about(X, -Z, Pose(k, stance).neck - BALL)
    for _ in range(16):
        lie = (low + high) / 2
        k["shaft"] = unit((k["shaft"][0], -np.sin(np.radians(lie)), np.cos(np.radians(lie))))
        k["toe"], grip = np.cross(k["shaft"], X), BALL - k["shaft"] * stance["club"]
        for _ in range(8):
            pose = Pose(k, stance)
            k["hands"] = unit(grip - pose.neck)
        low, high = (lie, high) if length(grip - pose.neck) > length(pose.places["club"] - pose.neck) else (low, lie)
    assert length(grip - pose.places["club"]) < 0.02, "the ball is out of reach"
    return k


def clip(keys, stance, count):
    """Directions are blended as angles in the swing's plane: blended as vectors, the club would stutter."""
    solved, times = [on_ball(k, stance) for k in keys.values()], np.linspace(0, 1, count)
    curve = lambda rows: spline(list(keys), np.reshape(rows, (len(keys), -1)), times, ease=True).squeeze()
    circling = lambda angles: curve(np.unwrap(angles, period=360))
    curves = {name: curve([k[name] for k in solved]) for name in solved[0]}
    for name in ("hands", "shaft"):
        around = circling([angle_about(PLANE[:, 2], -PLANE[:, 1], unit(k[name])) for k in solved])
        off = curve([np.arcsin(unit(k[name]) @ PLANE[:, 2]) for k in solved])
        curves[name] = [PLANE @ turn(Z, a) @ (0, -np.cos(b), np.sin(b)) for a, b in zip(around, off)]
    rolls = circling([angle_about(unit(k["shaft"]), PLANE[:, 2], unit(k["toe"])) for k in solved])
    curves["toe"] = [turn(shaft, roll) @ PLANE[:, 2] for shaft, roll in zip(curves["shaft"], rolls)]
    return [Pose({name: values[i] for name, values in curves.items()}, stance) for i in range(len(times))]
