"""How the figure stands in the menus. Its left hand holds the club, where a screen shows one."""
import numpy as np

from maths import X, Y, frame, turn, unit
from motion import Pose, key, stance
from rig import FIST, HAND_GAP, SIDES, SIZE, SLANT, b
from swings import CLUB

SIGN = dict(SIDES)


def from_chest(wrist, pole):
    """A hand at a place beside the chest. The arguments are those of the left arm."""
    def arm(pose, s):
        side = (SIGN[s], 1, 1)
        pose.arm(s, SIGN[s], pose.places["chest"] + pose.turns["chest"] @ np.multiply(wrist, side), np.multiply(pole, side))

    return arm


hanging = from_chest((b(0.78, 0.72), -1.3, 0.16), (0.3, 0, -1))
raised = from_chest((0.42, 0.25, 1.0), (0.6, -1, -0.2))  # to show a glove
cheering = from_chest((1.15, 1.35, 0.4), (1, -0.7, 0))
at_peak = from_chest((0.52, 1.15, 0.62), (1, -0.6, 0.4))
behind = from_chest((0.3, -0.85, -0.52), (1, 0, -0.6))


def on_hip(pose, s):
    pose.arm(s, SIGN[s], pose.places["hips"] + pose.turns["hips"] @ (SIGN[s] * b(0.66, 0.62), 0.27, 0), (SIGN[s], 0, -0.45))


def on_club(pose, s):
    """The club stands on the ground."""
    up, hand = unit((0.02, 1, -0.04)), frame((-0.62, -0.3, -0.78), Y)
    fist = np.array([b(1.45, 1.38), 0.17, 0.85]) + up * (CLUB / SIZE + HAND_GAP)
    pose.arm(s, 1, fist - hand @ FIST, (0.3, -1, -0.6), hand)
    pose.hang_club(frame(up, (0.8, 0, 1)))


def shouldering(pose, s):
    chest = pose.turns["chest"]
    club = chest @ frame((-0.12, -0.6, 1), Y)
    hand = club @ turn(X, SLANT)
    pose.arm(s, 1, pose.places["chest"] + chest @ (0.5, 0.22, 0.85) - hand @ FIST, (0.3, -1, -0.2), hand)
    pose.hang_club(club)


CROSSED, APART = ((0.2, 0.68, 12), (0.52, 0.95, -55)), ((0.58, 0.68, 14), (-0.58, 0.68, -14))
EASY, STEPPING = ((0.36, 0.68, 10), (-0.62, 0.85, -26)), ((0.42, 1.1, 24), (-0.36, 0.5, -12))


def standing(feet, left, right, twist=0, head=(0, 0, 0), breath=0):
    def arms(pose):
        left(pose, "L")
        right(pose, "R")
        if left not in (on_club, shouldering):
            pose.hang_club(pose.turns["anchor_L"])

    lean = {CROSSED: 1, EASY: 0.6}.get(feet, 0)
    hips = (0.08 * (feet == EASY), 3.165 + 0.015 * (feet == APART), 0.03 + 0.05 * (feet == STEPPING))
    k = key(hips, (0, 4 * lean, 10 * lean + twist / 2), (-breath, -8 * lean, 2 + twist),
            np.add((1 + breath, -3 * lean, -6 * lean), head), -Y, heel=48 * (feet == CROSSED))
    return Pose(k, stance((0, 0, 0), feet, CLUB, arms))


def clips():
    """Name, seconds and poses. Screens wait for a state's end, so all but the first are stills."""
    stills = dict(
        Idle_Profile_Menu=standing(EASY, shouldering, on_hip),
        Builder_Pose=standing(APART, *[from_chest((1.2, -1.1, 0.1), (0.2, 0, -1))] * 2),
        Apparel_Shade=standing(APART, hanging, hanging),
        f_pose01=standing(EASY, hanging, on_hip),
        f_pose02=standing(APART, on_hip, on_hip, head=(-4, 0, 0)),
        f_pose03=standing(APART, hanging, cheering, -8, (-8, 0, -10)),
        f_pose04=standing(STEPPING, behind, behind, head=(-2, 0, 0)),
        f_pose05=standing(EASY, raised, on_hip, head=(10, 0, 14)),
        f_pose06=standing(STEPPING, shouldering, hanging, 12, (0, 0, -6)),
        f_pose07=standing(EASY, hanging, at_peak, head=(3, 4, 0)))
    heads = ((0, 0, 0), (0, 7, 10), (-4, -6, -10), (4, 0, 18), (-6, 3, -16), (5, -8, 4), (-3, 8, -4), (2, -3, 12))
    for i, head in enumerate(heads):
        stills[f"headPose0{i + 1}"] = standing(APART, shouldering if i % 4 == 3 else hanging, hanging, -head[2], head)
    settling = [standing(CROSSED, on_club, on_hip, breath=0.6 + 0.6 * np.cos(a)) for a in np.linspace(0, np.pi, 7)]
    return [("Idle_Menu", 0.3, settling)] + [(name, 0, [pose]) for name, pose in stills.items()]
