/*
 * Turns a press on the screen into a drop position. From Started to Destroyed the panel is
 * registered with FallthroughEventManager for OnPress. A press is cast as a ray onto the terrain,
 * and the first one that lands on the green moves the marker there and raises onMarkerDropped.
 */
#include "play/game/putting/PracticePuttDropPanel.h"

#include "core/events/FallthroughEventManager.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Camera.h"
#include "engine/ui/touch/UiInput.h"
#include "play/game/putting/DropMarkerPanel.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

PANEL(CreatePracticePuttDropPanel, PracticePuttDropPanel, "Putting/PracticePuttDropPanel", BaseWidth)

static constexpr int dropTouchPriority = 100;

void PracticePuttDropPanel::Started() {
  tapToDropBallLabel->SetText(ZuzuStrings::TapToDropBall());
  if (auto* touches = FallthroughEventManager::Instance()) {
    touches->AddTarget(
        gameObject, [](std::string_view event, const std::any&) { return event == "OnPress"; }, dropTouchPriority);
  }
}

void PracticePuttDropPanel::Destroyed() {
  // Ends the registration made in Started, so that no press is sent to a destroyed object.
  if (auto* touches = FallthroughEventManager::Instance()) touches->RemoveTarget(gameObject);
}

void PracticePuttDropPanel::OnMessage(std::string_view message, const std::any& argument) {
  // The message is compared first, because any_cast throws if the argument of some other message
  // holds no bool. Releases (false) and presses after the first accepted one are dropped.
  if (message != "OnPress" || !std::any_cast<bool>(argument) || locationSelected) return;
  const Terrain& terrain = *GameLogic::Game().activeHoleData->terrain;
  const Ray ray = GameCamera::Instance()->worldCamera->ScreenToRay(UiInput::LastPosition());
  Vector3 hit;
  // A miss returns before locationSelected is set, so the player can tap again.
  if (!terrain.GetIntersectionPoint(ray, hit, std::numeric_limits<float>::max()) || !terrain.IsOnGreen(hit)) return;

  locationSelected = true;
  hint->SetActive(false);
  const Vector3 ground = terrain.GetGroundPoint(hit);
  DropMarkerPanel& marker = *RenderObjectController::Instance()->dropPanel;
  marker.gameObject->transform.SetPosition(ground);
  marker.SetMarker();
  onMarkerDropped.Raise(MathHelper::EngineToJexPosition(ground));
}
