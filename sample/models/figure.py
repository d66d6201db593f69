"""One body's bundle: its skeleton with all clips, and a model for everything that it can wear."""
import functools
import re

import numpy as np
from mathutils import Matrix

import apparel
import faces
import hair
import poses
import swings
from files import Model, picture, read_bundle, write_bundle
from rig import BONES, HEAD, NAMES, REST, SIZE, b, weights

# The client finds these two materials by name to colour them. Screens tell them from cloth by their textures' names.
TINTED = dict(skin=b("D9A07A", "E8B592"), hair=b("5A3820", "82461F"))
WHITE = picture(1, 1, lambda x, y: 0xFFFFFF)


def add_bones(model, root):
    nodes = {None: root}
    for bone, (parent, _) in BONES.items():
        nodes[bone] = model.node(bone, nodes[parent], translation=((REST[bone] - REST.get(parent, 0)) * SIZE).round(5).tolist())
    return nodes


def tracks_of(frames, nodes):
    tracks = [(nodes["hips"], "translation", np.array([pose.places["hips"] * SIZE for pose in frames]))]
    for bone, (parent, _) in BONES.items():
        if bone.startswith("club"):  # the client fits these to the hand
            continue
        turns = np.roll([Matrix((pose.turns.get(parent, np.eye(3)).T @ pose.turns[bone]).tolist()).to_quaternion()
                         for pose in frames], -1, 1)
        turns[1:] *= np.cumprod(np.sign((turns[1:] * turns[:-1]).sum(1)))[:, None]  # always the short way round
        if abs(turns[:, :3]).max() > 1e-4:
            tracks.append((nodes[bone], "rotation", turns))
    return tracks


def skeleton():
    model, kinds = Model(), swings.swings()
    fits = {name: value for swing in kinds for name, value in swings.club_fit(swing, SIZE).items()}
    nodes = add_bones(model, model.node("Skeleton", extras=fits))
    clips = [(*clip, {}) for clip in poses.clips()] + [clip for swing in kinds for clip in swings.clips(swing)]
    for name, seconds, frames, behaviour in clips:
        model.clip(name, np.linspace(0, seconds, len(frames)), tracks_of(frames, nodes),
                   dict(mirrorBy="Handedness", speedBy="PlaybackSpeed", transitionTime=0.1) | behaviour)
    return model


def wearable(pieces, palette, slot):
    """`pieces` has lists of parts by the name of their object. Each piece is either skin, hair or cloth."""
    model = Model()
    nodes = add_bones(model, None)
    binds = model.store([np.r_[np.eye(4)[:3].ravel(), -REST[bone] * SIZE, 1] for bone in NAMES])
    skin = model.add("skins", joints=[nodes[bone] for bone in NAMES], inverseBindMatrices=binds)
    for name, parts in pieces.items():
        if not parts:
            continue
        kind = kind_of(parts[0])
        material = model.material(kind, TINTED[kind], WHITE) if kind in TINTED else model.material(kind)
        held_as = "hat" if name == "Hat" else slot
        mesh = model.mesh(name, parts, material, palette, SIZE, lambda p: weights(p, held_as),
                          (lambda p: 0 * p[:, :2]) if kind in TINTED else None)
        model.node(name, mesh=mesh, skin=skin)
    return model


def kind_of(part):
    return next((kind for kind in TINTED if part.materials[0].lower().startswith(kind)), "cloth")


def sorted_out(parts, **names):
    """Sorts parts by kind (skin, hair or cloth), under the given names."""
    return {name: [part for part in parts if len(part.triangles) and kind_of(part) == kind] for kind, name in names.items()}


def on_head(parts):
    return [part.moved(HEAD) for part in parts]


def head_of(face):
    parts, palette = faces.make(face, lambda p: apparel.shirt_field(p + HEAD))
    return wearable(sorted_out(on_head(parts), skin="Face", cloth="Features", hair="Brows"), palette, "face")


def hair_of(style, slot, triangles):
    return wearable(dict(Hair=on_head(hair.make(style, triangles))), None, slot)


def hat_of(parts, palette):
    return wearable(sorted_out(on_head(parts), cloth="Hat", hair="HatHair"), palette, "tail")


def shirt_of(parts, palette):
    left, right = apparel.hands()
    return wearable(sorted_out(parts, cloth="Shirt", skin="Arms") | dict(hand_l_mesh=[left], hand_r_mesh=[right]), palette, "shirt")


def trousers_of(parts, palette):
    socks = [part for part in parts if part.materials[0].startswith("Sock")]  # apart, so that icons can leave them out
    others = [part for part in parts if part not in socks]
    return wearable(sorted_out(others, cloth="Pants", skin="Legs") | dict(Socks=socks), palette, "trousers")


def shoes_of(parts, palette):
    return wearable(dict(Shoes=parts), palette, "shoes")


def gloves_of(parts, palette):
    return wearable(dict(glove_left=parts[:1], glove_right=parts[1:]), palette, "glove")


def makers():
    """The functions that make the bundle's models, by model name."""
    makes = dict(Skeleton=skeleton)
    makes |= {f"Head{i + 1}": functools.partial(head_of, face) for i, face in enumerate(faces.FACES)}
    makes |= {f"Hair{i + 1}": functools.partial(hair_of, *style) for i, style in enumerate(hair.STYLES)}
    for kinds, model_of in ((hair.HATS, hat_of), (apparel.SHIRTS, shirt_of), (apparel.TROUSERS, trousers_of),
                            (apparel.SHOES, shoes_of), (apparel.GLOVES, gloves_of)):
        makes |= {name: lambda make=make, model_of=model_of: model_of(*make()) for name, make in kinds.items()}
    return makes


def build(body, pattern):
    """Remakes the models whose names match `pattern`, and keeps the others."""
    path, makes = f"avatars/{body}", makers()
    for name, make in makes.items():
        if re.search(pattern, name):
            made = {f"{name}.glb": make()}
            files = read_bundle(path) | made
            write_bundle(path, {f"{kept}.glb": files[f"{kept}.glb"] for kept in makes if f"{kept}.glb" in files})
