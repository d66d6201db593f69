#pragma once
#include <string_view>

#include "play/world/camera/CameraChange.h"

struct ShotResult;
struct TeeDef;

// Which view shows the shot that is being played. Views are those of the active hole, and go with it.
namespace CameraLogic {

const CoverageDef* FindCoverageDef(std::string_view id);
const CoverageDef* FindAvatarCamera();  // of the player at the ball
const CoverageDef* FindZoomCamera();    // the target from above, or a short shot as the hole sees it
const CoverageDef* FindVelmoraZoomCamera(std::string_view color);
bool ShouldUseReverseZoom();

const TeeDef* GetActiveTeeDef();  // absent unless the shot starts on the player's tee
Vector3 GetPinPosition();         // on the ground, in the engine's axes

// Moves the screen to where in the picture the ball and the aim are.
void SetPanForShotSetup();

// Plans the cuts of a flight and starts to load their views. Afterwards, what the cache didn't take is let go.
CameraChanges PrepareCameraChanges(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef);
// Only a view that has come can tell that a tree hides where the ball will lie. Another one is loaded in its place.
void AvoidTrees(CameraChanges& cameraChanges, const ShotResult& shotResult);
void CleanupCameraChanges(const CameraChanges& cameraChanges);

}  // namespace CameraLogic
