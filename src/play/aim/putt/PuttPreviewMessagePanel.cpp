#include "play/aim/putt/PuttPreviewMessagePanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/world/camera/GameCamera.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/UIHelper.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreatePuttPreviewMessagePanel, PuttPreviewMessagePanel, "PuttPreviewMessagePanel", FixedSize)

void PuttPreviewMessagePanel::Created() {
  messageLabel->SetText(StringTable::GetString("PuttPreviewMessage"));
  if (!GameLogic::HasGameSession()) return;  // as in a preview of the template
  meter = GameLogic::ActiveSession().swingMeterParameters;
  meter->onUpdate.Add(this, &PuttPreviewMessagePanel::OnSwingMeterUpdate);
  // The more players there are, the further their scores reach down the screen.
  const int players = GameLogic::MultiplayerCount();
  if (players >= 1 && players <= 4) PlayTweenHelper::PlayTweenGroup(playTween, players * 10 + 5, false);
}
void PuttPreviewMessagePanel::Destroyed() {
  if (meter) meter->onUpdate.RemoveAll(this);
}

void PuttPreviewMessagePanel::SetPointerObjects(GameObject* aimer, GameObject* power) {
  aimerPanel = aimer;
  powerButton = power;
}
void PuttPreviewMessagePanel::FadeOut() { PlayTweenHelper::PlayTweenGroup(playTween, 2, false); }

void PuttPreviewMessagePanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags == SwingMeterParameters::PreviewTrajectory) FadeOut();
  // Once the power is released there is nothing left to point at, and the lines would cross the putt.
  if (flags == SwingMeterParameters::ShowPreview) SetPointerObjects(nullptr, nullptr);
}

void PuttPreviewMessagePanel::LateUpdate() {
  const GameCamera* view = GameCamera::Instance();
  const bool seesAimer = aimerPanel && view && view->worldCamera;
  const bool seesPower = powerButton && powerButton->IsActiveInTree();
  aimerPointer->gameObject->SetActive(seesAimer);
  powerPointer->gameObject->SetActive(seesPower);
  const Vector3 power = seesPower ? UIHelper::NoneToNoneTransform(powerButton, gameObject) : Vector3(0);
  // With the slider at the left the lines change places, or they would cross.
  const bool isMirrored = power.x < 0;
  if (seesAimer) {
    const Vector3 onScreen = view->worldCamera->WorldToViewport(aimerPanel->transform.Position());
    Point(*aimerPointer, *aimerPointerSprite, isMirrored ? *powerParent : *aimerParent,
          UIHelper::ViewPortToNoneTransform(onScreen, gameObject));
  }
  if (seesPower) Point(*powerPointer, *powerPointerSprite, isMirrored ? *aimerParent : *powerParent, power);
}

// A pointer is a ring around its target. Its line runs from the ring's edge to the message.
void PuttPreviewMessagePanel::Point(Widget& pointer, Sprite& line, const GameObject& from, const Vector3& to) {
  const Vector2 way = Vector2(UIHelper::NoneToNoneTransform(&from, gameObject) - to);
  const float length = std::max(glm::length(way), 1.0F), radius = float(pointer.Width()) / 2;
  pointer.MoveFromPlace(Vector2(to) - pointer.Place());
  line.MakePlacing().byCode = true;
  line.MoveFromPlace(way / length * radius - line.Place());
  line.SetWidth(int(std::max(length - radius, 0.0F)));
  line.gameObject->transform.SetLocalEulerAngles({0, 0, glm::degrees(std::atan2(way.y, way.x))});
}
