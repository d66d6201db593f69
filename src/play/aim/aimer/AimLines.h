#pragma once
#include "engine/draw/Mesh.h"

class Terrain;
class Texture;

// The shapes of the line from the ball to the aim. Places are in the engine's axes.
namespace AimLines {

// Returns how strongly an arc is pulled down, without the influence of club and stance. The arc rises by an eighth of
// this.
float Pull(float yards);

// A flat ribbon, bent into a parabola.
MeshData Arc(const Vector3& start, const Vector3& aim, float pull, float width);

// Returns a start for an arc whose ball is outside the picture: at the ball's distance from the aim, turned by `share`
// towards the camera.
Vector3 TurnStartToCamera(const Vector3& ball, const Vector3& aim, const Vector3& camera, float share);

// A strip on the ground, which its material widens. The colours show the height above the ball, with `range` feet for
// half of the gradient. The strip fades outside the green; without a gradient it is transparent.
MeshData PuttStrip(const Terrain& terrain, const Vector3& ball, const Vector3& aim, const Texture* gradient,
                   float range);

}  // namespace AimLines
