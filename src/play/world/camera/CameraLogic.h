#pragma once
#include <string_view>

#include "play/world/camera/CameraChange.h"

struct ShotResult;
struct TeeDef;

// Finds the views for the current shot. The returned views belong to the active hole, and are destroyed with it.
namespace CameraLogic {

const CoverageDef* FindCoverageDef(std::string_view id);
const CoverageDef* FindAvatarCamera();  // of the player at the ball
const CoverageDef* FindZoomCamera();    // the target from above, or the view from the hole for a short shot
const CoverageDef* FindVelmoraZoomCamera(std::string_view color);
bool ShouldUseReverseZoom();

const TeeDef* GetActiveTeeDef();  // null unless the shot starts on the player's tee
Vector3 GetPinPosition();         // on the ground, in the engine's axes

// Scrolls the picture so that the ball and the aim are on the screen.
void SetPanForShotSetup();

// Plans the camera cuts of a flight and starts loading their views. `CleanupCameraChanges` releases the uncached ones
// after the flight.
CameraChanges PrepareCameraChanges(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef);
// Replaces the last view if a tree hides the ball's final position there, which is only known once the view has loaded.
void AvoidTrees(CameraChanges& cameraChanges, const ShotResult& shotResult);
void CleanupCameraChanges(const CameraChanges& cameraChanges);

}  // namespace CameraLogic
