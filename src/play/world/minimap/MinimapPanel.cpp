/*
 * Places the small map and its buttons on the side away from the swing meter, and shows, fades or
 * hides them. `Created` finds the picture and the cameras and chooses the side, and `Started`
 * fills the map for the kind of game. A change of map runs from `RefreshMap` through `UpdateMap`
 * to `PlaceMapRoot`, and a routine then shrinks the map if it reaches the buttons at the top. Each
 * side has its own set of buttons, and the flags for reset and rotation are kept here so that a
 * change of side can restore them.
 */
#include "play/world/minimap/MinimapPanel.h"

#include "core/events/FallthroughEventManager.h"
#include "core/settings/KeyBindingManager.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "play/hud/HUDPanel.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapCameras.h"
#include "play/world/minimap/MinimapPicture.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateMinimapPanel, MinimapPanel, "MinimapPanel", BaseWidth)

namespace {
// The map has no collider, because its transparent pixels let touches through. This turns the messages about its taps
// into clicks.
class MapTapForwarder final : public Component {
  void OnMessage(std::string_view message, const std::any&) override {
    if (message == "OnClick") PointerEvents::Of(gameObject)->onClick.Raise(gameObject);
  }
};
}  // namespace

void UIAlignmentSetup::Disable() const {
  for (const auto* button : {&cameraButton, &cameraResetButton, &cameraRotateLeftButton, &cameraRotateRightButton}) {
    (*button)->gameObject->SetActive(false);
  }
}

// Returns the height above the bottom of the screen, in the units of that root's panels.
static float HeightOnScreen(const Vector3& world, const UiRoot& root) {
  return root.Camera()->WorldToScreen(world).y * root.UnitsPerPixel();
}

void MinimapPanel::Created() {
  picture = Ref<MinimapPicture>(PartOf<MinimapPicture>(gameObject));
  cameras = Ref<MinimapCameras>(PartOf<MinimapCameras>(gameObject));
  cameras->picture = picture;
  // Moves the picture and the camera buttons, so both must have been found by now.
  OnMapPosition(OptionsLogic::Options().swingMeterOption.Get());
}

void MinimapPanel::Started() {
  // Registered before the check for a session, so the panel follows the option even without a
  // game.
  OptionsLogic::OnSwingMeterChange->Add(this, &MinimapPanel::OnMapPosition);
  if (!GameLogic::HasGameSession()) return;
  if (MinimapPicture::GetMapMode() == Mode::VelMora) {
    picture->UpdateMode(Mode::VelMora);
  } else {
    picture->CreateMarkers();
    picture->map->Add<MapTapForwarder>();
    if (auto* fallthrough = FallthroughEventManager::Instance()) {
      // The map takes a touch only if `IsTouchOnMap` agrees; the forwarder added above then turns
      // the tap into a click.
      fallthrough->AddTarget(picture->map, [this](std::string_view, const std::any&) { return IsTouchOnMap(); }, 10);
    }
    // The markers must exist by now, because `Refresh` does nothing without them.
    Refresh();
    mapElements->SetActive(true);
  }
  // Comes last, because the choice of cameras needs the markers and compares icon heights with the
  // golfer and the pin on the finished map.
  cameras->ResetGlamourCameras();
}

void MinimapPanel::Destroyed() {
  // The target's callback captures this panel, so it must not stay registered.
  if (auto* fallthrough = FallthroughEventManager::Instance()) fallthrough->RemoveTarget(picture->map);
}

Ref<ClickListener> MinimapPanel::CreateClickListener() {
  allButtons = ListenTo(leftTooltipCloseButton, rightTooltipCloseButton, picture->map);
  // From here on new camera buttons attach themselves to this listener as they are made.
  cameras->clicks = allButtons;
  // Both sides are attached at once, so a change of side needs no new listener.
  for (const auto& setup : cameraSetup) {
    for (const auto* button : {&setup->cameraButton, &setup->cameraResetButton, &setup->cameraRotateLeftButton,
                               &setup->cameraRotateRightButton}) {
      allButtons->Attach(*button);
    }
  }
  allButtons->AttachKey(KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::OpenMiniMap));
  return allButtons;
}

void MinimapPanel::Refresh() {
  if (!picture->HasMarkers()) return;
  RefreshMap(MinimapPicture::GetMapMode());
  CurrentCameraSetup().cameraButton->gameObject->SetActive(GameLogic::IsLocalPlayerActive() && !enableCameraReset);
}

// ---- Map position
void MinimapPanel::RefreshMap(Mode to) {
  if (to == Mode::VelMora) return;
  // A tie-breaker shot redraws the map even if the mode is the same. The order matters: the mode
  // decides which map is placed, objects are then put on it, and the icons follow the mode.
  if (!picture->Shows(to) || GameLogic::IsTieBreakerShot()) {
    picture->UpdateMode(to);
    UpdateMap();
    picture->UpdateObjectPositions();
    cameras->RefreshIcons();
  }
  picture->UpdateAvatarPositions();
  mapRoot->SetActive(true);
}

void MinimapPanel::UpdateMap() {
  if (MinimapPicture::GetMapMode() == Mode::VelMora) {  // there is no map, but the buttons need a margin to the edge
    constexpr float margin = 20;
    CurrentCameraSetup().besideMap->Find<Widget>()->MoveFromPlace({isMeterRight ? margin : -margin, 0});
  }
  const auto* place = picture->UpdateMap();
  if (!place) return;
  PlaceMapRoot(*place);
  // A resize still waiting for its frame would shrink the newly placed map as well as the new one
  // does, so it is stopped.
  if (resizing) resizing->Stop();
  resizing = StartRoutine(ResizeToClearHud());
}

// The map's two positions differ by its width and two margins, which is also the offset of the buttons beside it.
void MinimapPanel::PlaceMapRoot(const MinimapPicture::MiniMapAsset& place) {
  mapRoot->transform.SetLocalPosition({isMeterRight ? place.tabletPosXLeft : place.tabletPosX, place.tabletPosY, 0});
  // `ResizeToClearHud` multiplies the current scale, so without this each new placing would make
  // the map smaller still.
  mapRoot->transform.SetLocalScale(Vector3(1));

  const float right = std::abs(place.tabletPosX), left = std::abs(place.tabletPosXLeft);
  // Gives the distance between the two positions whatever their signs: -150 and 150 give 300, and
  // -180 and -20 give 160.
  const float reach = place.tabletPosX < 0 && place.tabletPosXLeft < 0 ? std::abs(right - left) : right + left;
  CurrentCameraSetup().besideMap->Find<Widget>()->MoveFromPlace({isMeterRight ? reach : -reach, 0});
}

// Shrinks a tall map that would reach the buttons at the top of a wide screen.
Routine MinimapPanel::ResizeToClearHud() {
  // The corners are measured only when the map is active and the frame is over, so that they
  // reflect the new placing.
  co_await Until([this] { return mapRoot->IsActiveInTree(); });
  co_await EndOfFrame();
  const auto* hud = World::Now().Root()->FindInChildren<HUDPanel>();
  if (!hud) co_return;
  // Picks the button above the map: with the meter on the right the map is on the left, under the
  // menu button.
  const GameObject& button = *(isMeterRight ? hud->MenuButton() : hud->ProfileButton())->gameObject;
  const UiRoot& root = *UiRoot::Above(gameObject);
  const auto heightOfCorner = [&](std::size_t corner) { return HeightOnScreen(picture->WorldCorners()[corner], root); };
  const float limit = HeightOnScreen(button.transform.TransformPoint({button.Find<Collider>()->Area().min, 0}), root);
  const float top = heightOfCorner(1), bottom = heightOfCorner(0);
  // Does nothing if the map ends below the button, or if it lies wholly above the button's lower
  // edge.
  if (limit >= top || limit <= bottom) co_return;

  // Rounds the cut up to a whole percent. With the top at 500, the bottom at 100 and the limit at
  // 450, the excess is 12.5 percent, which becomes 13 and gives a scale of 0.87.
  const float scale = 1 - std::ceil((top - limit) / (top - bottom) * 100) / 100;
  Transform& transform = mapRoot->transform;
  transform.SetLocalScale(transform.LocalScale() * Vector3(scale, scale, 1));
  transform.SetLocalPosition(transform.LocalPosition() * Vector3(scale, 1, 1));
  // Scaling works from the root's own origin, so the top may still be too high and is measured
  // again. A top of 500 against a limit of 450 multiplies the root's height by 0.9.
  if (const float newTop = heightOfCorner(1); limit < newTop) {
    transform.SetLocalPosition(transform.LocalPosition() * Vector3(1, limit / newTop, 1));
  }
}

bool MinimapPanel::IsTouchOnMap() const {
  // While the camera button is disabled or the map is hidden, a touch isn't claimed for the map.
  if (!CurrentCameraSetup().cameraButton->IsEnabled() || !picture->map->IsActiveInTree()) return false;
  return picture->IsOnMap(UiRoot::Above(gameObject)->Camera()->ScreenToWorld({UiInput::LastPosition(), 0}));
}

void MinimapPanel::OnMapPosition(OptionsLogic::SwingMeterOption option) {
  // Must be set first, as the anchor, the current set of buttons and the map's place all follow
  // from it. Training counts as a meter on the right whatever the option says.
  isMeterRight = option == OptionsLogic::SwingMeterOption::Right || GameLogic::IsTraining();
  mapRoot->SetParent(isMeterRight ? bottomLeftAnchor : bottomRightAnchor);
  cameraSetup.at(isMeterRight ? 1 : 0)->Disable();
  UpdateMap();
  cameras->AnchorCamButtons(CurrentCameraSetup().glamCamAnchor,
                            isMeterRight ? MinimapCameras::Side::Left : MinimapCameras::Side::Right);
  // The new side's buttons may still show an old state, so they are set again from the stored
  // flags.
  ShowLayoutButtons();
}

void MinimapPanel::ShowLayoutButtons() const {
  const UIAlignmentSetup& setup = CurrentCameraSetup();
  if (!GameLogic::IsLocalPlayerActive()) return setup.Disable();
  // The camera and reset buttons take turns: during the local player's turn exactly one of them is
  // active.
  setup.cameraButton->gameObject->SetActive(!enableCameraReset);
  setup.cameraResetButton->gameObject->SetActive(enableCameraReset);
  setup.cameraRotateLeftButton->gameObject->SetActive(enableCameraRotations);
  setup.cameraRotateRightButton->gameObject->SetActive(enableCameraRotations);
}

void MinimapPanel::EnableRotateCameraButtons(bool enable) {
  // The flag already includes whose turn it is, so asking for the buttons during another player's
  // turn leaves it off.
  enableCameraRotations = enable && GameLogic::IsLocalPlayerActive();
  CurrentCameraSetup().cameraRotateLeftButton->gameObject->SetActive(enableCameraRotations);
  CurrentCameraSetup().cameraRotateRightButton->gameObject->SetActive(enableCameraRotations);
}

void MinimapPanel::EnableCameraResetButton(bool enable) {
  const bool isLocalTurn = GameLogic::IsLocalPlayerActive();
  enableCameraReset = enable && isLocalTurn;
  CurrentCameraSetup().cameraResetButton->gameObject->SetActive(enableCameraReset);
  CurrentCameraSetup().cameraButton->gameObject->SetActive(isLocalTurn && !enableCameraReset);
}

// The fade starts from the current alpha, so that hidden buttons don't flash. Both sides fade, because the map may
// change sides at any time.
void MinimapPanel::FadeCameraSwitch(Fade fade) {
  // Outside the local player's turn, or after a finished VelMora game, the button goes at once and
  // no fade is started.
  if (!GameLogic::IsLocalPlayerActive() || (GameLogic::IsVelMoraGame() && GameLogic::Game().isComplete)) {
    CurrentCameraSetup().cameraButton->gameObject->SetActive(false);
    return;
  }
  for (const auto& setup : cameraSetup) {
    TweenAlpha& tween = *setup->buttonsAlphaTween;
    tween.SetStartToCurrent();
    tween.to = fade == Fade::In ? 1 : 0;
    tween.PlayForward();
    tween.ResetToBeginning();
  }
}

Routine MinimapPanel::ShowLoadingBar(std::string label) {
  CurrentCameraSetup().loadingBarLabel->SetText(std::move(label));
  CurrentCameraSetup().swingLoadingBarTween->gameObject->SetActive(true);
  co_await PlayLoadingBar(true);
}

Routine MinimapPanel::HideLoadingBar() {
  co_await PlayLoadingBar(false);
  // Both bars are switched off, because the map may have changed sides since the bar was shown.
  for (const auto& setup : cameraSetup) setup->swingLoadingBarTween->gameObject->SetActive(false);
}

Routine MinimapPanel::PlayLoadingBar(bool show) {
  // Held for the whole wait, so a change of side doesn't swap the tween that is being waited for.
  const Ref<TweenPosition> slide = CurrentCameraSetup().swingLoadingBarTween;
  slide->Play(show);
  slide->ResetToBeginning();
  // The tween counts as finished once it is no longer active and enabled, so hiding its object
  // also ends the wait.
  co_await Until([&slide] { return !slide->IsActiveAndEnabled(); });
  if (allButtons) allButtons->EnableAllButtons(!show);
}

void MinimapPanel::ReverseCamFteVisibility(bool visible) {
  // The tip appears on the map's side, which is the left when the meter is on the right.
  leftReverseCamTip->SetActive(visible && isMeterRight);
  rightReverseCamTip->SetActive(visible && !isMeterRight);
  for (const auto& text : reverseCamTexts) text->SetText(ZuzuStrings::ExplainReverseView());
}
