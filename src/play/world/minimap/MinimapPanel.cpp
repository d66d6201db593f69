#include "play/world/minimap/MinimapPanel.h"

#include "core/events/FallthroughEventManager.h"
#include "core/settings/KeyBindingManager.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/world/minimap/MinimapCamera.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEMode.h"
#include "ui/ClickListener.h"

PANEL(CreateMinimapPanel, MinimapPanel, "MinimapPanel", BaseWidth)

namespace {
// The map has no collider, since its clear pixels let touches through. Its taps come as messages, and become clicks
// here.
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

bool MinimapPanel::IsFTE() { return FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Driving; }

void MinimapPanel::Created() { OnMapPosition(OptionsLogic::Options().swingMeterOption.Get()); }

void MinimapPanel::Started() {
  OptionsLogic::OnSwingMeterChange->Add(this, &MinimapPanel::OnMapPosition);
  if (!GameLogic::HasGameSession()) return;
  if (GetMapMode() == Mode::VelMora) {
    UpdateMode(Mode::VelMora);
  } else {
    CreateMarkers();
    map->Add<MapTapForwarder>();
    if (auto* fallthrough = FallthroughEventManager::Instance()) {
      fallthrough->AddTarget(
          map, [this](std::string_view, const std::any&) { return IsTouchOnMap(); }, 10);
    }
    Refresh();
    mapElements->SetActive(true);
  }
  ResetGlamourCameras();
}

void MinimapPanel::Destroyed() {
  OptionsLogic::OnSwingMeterChange->Remove(this, &MinimapPanel::OnMapPosition);
  if (auto* fallthrough = FallthroughEventManager::Instance()) fallthrough->RemoveTarget(map);
}

Ref<ClickListener> MinimapPanel::CreateClickListener() {
  allButtons = ListenTo(leftTooltipCloseButton, rightTooltipCloseButton, map);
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
  if (!HasStarted()) return;
  RefreshMap(GetMapMode());
  CurrentCameraSetup().cameraButton->gameObject->SetActive(GameLogic::IsLocalPlayerActive() && !enableCameraReset);
}

void MinimapPanel::OnMapPosition(OptionsLogic::SwingMeterOption option) {
  isMeterRight = option == OptionsLogic::SwingMeterOption::Right;
  mapRoot->SetParent(isMeterRight ? bottomLeftAnchor : bottomRightAnchor);
  cameraSetup.at(isMeterRight ? 1 : 0)->Disable();
  UpdateMap();
  AnchorCamButtons();
  ShowLayoutButtons();
}

void MinimapPanel::ShowLayoutButtons() const {
  const UIAlignmentSetup& setup = CurrentCameraSetup();
  if (!GameLogic::IsLocalPlayerActive()) return setup.Disable();
  setup.cameraButton->gameObject->SetActive(!enableCameraReset);
  setup.cameraResetButton->gameObject->SetActive(enableCameraReset);
  setup.cameraRotateLeftButton->gameObject->SetActive(enableCameraRotations);
  setup.cameraRotateRightButton->gameObject->SetActive(enableCameraRotations);
}

void MinimapPanel::EnableRotateCameraButtons(bool enable) {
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

// It fades from where it is, so that buttons that are hidden already don't flash. The other side's follow, for the map
// may change sides at any time.
void MinimapPanel::FadeCameraSwitch(Fade fade) {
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
  for (const auto& setup : cameraSetup) setup->swingLoadingBarTween->gameObject->SetActive(false);
}

Routine MinimapPanel::PlayLoadingBar(bool show) {
  const Ref<TweenPosition> slide = CurrentCameraSetup().swingLoadingBarTween;
  slide->Play(show);
  slide->ResetToBeginning();
  co_await Until([&slide] { return !slide->IsActiveAndEnabled(); });
  if (allButtons) allButtons->EnableAllButtons(!show);
}

void MinimapPanel::ReverseCamFteVisibility(bool visible) {
  leftReverseCamTip->SetActive(visible && isMeterRight);
  rightReverseCamTip->SetActive(visible && !isMeterRight);
  for (const auto& text : reverseCamTexts) text->SetText(ZuzuStrings::ExplainReverseView());
}
