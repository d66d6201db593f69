"""The skeleton of the body that is being made, and the bone weights of points. At rest no bone is rotated."""
import sys

import numpy as np

from maths import Y, Z, ramp, turn


def b(his, hers):
    """Returns the current body's value. One run makes one body."""
    return hers if sys.argv[-1] == "female" else his


SIZE = b(1, 0.945)  # both bodies are modelled 5.85 high, and scaled by this when they are written
SIDES = (("L", 1), ("R", -1))
HEAD = np.array([0, 5.42, 0.03])  # between the ears, level with the eyes
SHOULDER, UPPER_ARM, FOREARM = np.array(b([0.55, 4.63, -0.04], [0.495, 4.595, -0.04])), 1.0, 0.88
SPREAD = 48  # arms are modelled hanging, then raised sideways by this
FIST, SLANT = np.array([-0.075, -0.29, 0]), 52  # the grip's place from the left wrist, and its angle to the hand
HIP, KNEE, ANKLE = np.array([[0.26, 3.05, 0], [0.33, 1.68, 0], [0.40, 0.31, 0]])
TOE, TIP = ANKLE + (0, -0.25, 0.42), ANKLE + (0, -0.31, 0.70)
HAND_GAP = 0.12  # of each hand from the club's origin

BONES = {"hips": (None, (0, 3.2, 0)), "spine": ("hips", (0, 3.6, -0.02)), "chest": ("spine", (0, 4.1, -0.03)),
         "neck": ("chest", (0, 4.85, -0.07)), "head": ("neck", (0, 5.18, -0.03)),
         "tail": ("head", HEAD + (0, 0.02, -0.44))}
for s, sign in SIDES:
    flip = np.array([sign, 1, 1])
    elbow, wrist, fist = (flip * (SHOULDER + turn(Z, SPREAD) @ place) for place in (
        -UPPER_ARM * Y, -(UPPER_ARM + FOREARM) * Y, FIST - (UPPER_ARM + FOREARM) * Y))
    BONES |= {f"clavicle_{s}": ("chest", flip * (0.08, 4.66, -0.02)),
              f"shoulder_{s}": (f"clavicle_{s}", flip * SHOULDER), f"arm_{s}": (f"clavicle_{s}", flip * SHOULDER),
              f"elbow_{s}": (f"arm_{s}", elbow), f"forearm_{s}": (f"arm_{s}", elbow),
              f"wrist_{s}": (f"forearm_{s}", wrist), f"hand_{s}": (f"forearm_{s}", wrist),
              f"anchor_{s}": (f"hand_{s}", fist), f"leg_{s}": ("hips", flip * HIP),
              f"shin_{s}": (f"leg_{s}", flip * KNEE), f"ankle_{s}_bnd_jnt": (f"shin_{s}", flip * ANKLE),
              f"toe_{s}": (f"ankle_{s}_bnd_jnt", flip * TOE)}
BONES["club_handle"] = ("anchor_L", BONES["anchor_L"][1])
BONES["club"] = ("club_handle", BONES["anchor_L"][1] - HAND_GAP * Y)
NAMES, REST = list(BONES), {name: np.array(place, float) for name, (_, place) in BONES.items()}


def along_arm(p):
    """Converts points to the space of the hanging left arm, from its shoulder."""
    return (np.c_[abs(p[:, 0]), p[:, 1:]] - SHOULDER) @ turn(Z, SPREAD)


def weights(p, slot):
    """A row of bone weights for each point. They depend only on the position, so that all garments move alike."""
    held = np.zeros((len(p), len(NAMES)))

    def give(bone, share):
        held[:] *= 1 - np.reshape(share, (-1, 1))
        held[:, NAMES.index(bone)] += share

    x, y, z = p.T
    give("head" if slot in ("hair", "tail", "hat") else "hips", 1)
    if slot in ("face", "shirt"):
        give("spine", ramp(y, 3.38, 3.8))
        give("chest", ramp(y, 3.75, 4.35))
    if slot == "hair":  # long hair lies on the shoulders
        give("chest", 0.9 * ramp(y, 5.1, 4.7))
    if slot == "tail":
        give("tail", ramp(z, -0.37, -0.47) * ramp(y, 5.6, 5.5))
    if slot == "face":
        give("neck", ramp(y, 4.87, 5.02))
        give("head", ramp(y + 0.55 * z, 4.95, 5.1))
    for s, sign in SIDES:
        side, (across, up, _) = sign * x > 0, along_arm(p).T
        if slot in ("shirt", "glove"):
            give(f"clavicle_{s}", ramp(sign * x, 0.15, SHOULDER[0]) * ramp(y, 4.0, 4.6))
            down = ramp(-up, 0.2, 0.6)  # arm and ribs share the armpit, and part further down
            on_arm = np.maximum(ramp(across, 0.14 * down - 0.42, -0.08 * down - 0.14), up < -1.1)
            on_arm *= side & ((y > 3.75) | (sign * x > 0.8))
            for bone, start, end in (("shoulder", -0.26, 0.04), ("arm", -0.04, 0.4), ("elbow", 0.84, 1.0),
                                     ("forearm", 1.0, 1.16), ("wrist", 1.15, 1.75), ("hand", 1.8, 1.96)):
                give(f"{bone}_{s}", on_arm * ramp(-up, start, end))
        if slot == "trousers":
            share = ramp(y - 0.35 * z, 3.3, 2.62) * ramp(y, 3.3, 3.1)
            mine = share * np.where(y < 2.55, side, ramp(sign * x, -0.09, 0.09))
            held[:, NAMES.index(f"leg_{s}")], held[:, 0] = mine, 1 - share
    for s, sign in SIDES:
        if slot in ("trousers", "shoes"):
            give(f"shin_{s}", (sign * x > 0) * ramp(y, 1.9, 1.46))
            foot = ramp(y, 0.48, 0.3) if slot == "shoes" else 0.55 * ramp(y, 0.62, 0.25)
            give(f"ankle_{s}_bnd_jnt", (sign * x > 0) * foot)
        if slot == "shoes":
            give(f"toe_{s}", (sign * x > 0) * ramp(z, 0.3, 0.52))
    return held
