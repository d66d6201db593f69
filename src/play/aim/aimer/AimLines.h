#pragma once
#include "engine/draw/Mesh.h"

class Terrain;
class Texture;

// The shapes of the line from the ball to the aim. Places are in the engine's axes.
namespace AimLines {

// How hard an arc over so many yards is pulled down, before club and stance have their say. It rises an eighth of that.
float Pull(float yards);

// A flat ribbon, bent into a parabola.
MeshData Arc(const Vector3& start, const Vector3& aim, float pull, float width);

// A start for an arc whose ball is out of the picture: as far from the aim, but turned by a share towards the camera.
Vector3 TurnStartToCamera(const Vector3& ball, const Vector3& aim, const Vector3& camera, float share);

// A strip on the ground, which its material widens. Its colours tell the height above the ball, `range` feet for half
// of the gradient, and it fades where it leaves the green. Without a gradient it is clear.
MeshData PuttStrip(const Terrain& terrain, const Vector3& ball, const Vector3& aim, const Texture* gradient,
                   float range);

}  // namespace AimLines
