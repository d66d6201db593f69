#include "shop/equipment/balls/PurchaseBallPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/RectExtension.h"
#include "engine/draw/Camera.h"
#include "engine/ui/UiCamera.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "ui/ClickListener.h"

void PurchaseBallPanel::Created() {
  alphaTween->onFinished.Add(this, [this](Tween*) { alphaTween->gameObject->SetActive(isActive); });
}

// Hides the offer while the panel covers the ball, as in some views of a putt. An offer that the player has asked for
// is shown at once.
void PurchaseBallPanel::Update() {
  if (!IsInUse()) return;
  const bool coversBall = CoversBall();
  if (!coversBall) makesWay = true;
  offer->SetActive(!coversBall || !makesWay);
}

bool PurchaseBallPanel::CoversBall() const {
  const GameCamera* course = GameCamera::Instance();
  const RenderObjectController* objects = RenderObjectController::Instance();
  const UiCamera* camera = UiCamera::FindForLayer(gameObject->layer);
  if (!course || !course->worldCamera || !objects || !objects->ball || !camera) return false;
  const auto corners = place->gameObject->Find<Widget>()->WorldCorners();
  const Rect own{Vector2(camera->WorldToScreen(corners[0])), Vector2(camera->WorldToScreen(corners[2]))};
  const Vector3 ball = course->worldCamera->WorldToScreen(objects->ball->transform.Position());
  return ball.z > 0 && RectExtension::Intersects(own, Rect::Around(Vector2(ball), Vector2(own.Height() / 4)));
}

void PurchaseBallPanel::EnablePurchasingPanel(SubPanelScreen screen, const std::string& title,
                                              const std::string& body) {
  closeButton->gameObject->SetActive(true);
  currentPanel = panels.at(std::size_t(screen));
  for (const auto& panel : panels) panel->gameObject->SetActive(panel == currentPanel);
  purchaseParent->SetActive(false);
  currentPanel->title->SetText(title);
  if (currentPanel->body) currentPanel->body->SetText(body.empty() ? ballItemName : body);
}

void PurchaseBallPanel::SetToPurchasing(bool isPurchasing) {
  ShowStatus("Purchasing");
  purchaseParent->SetActive(isPurchasing);
  currentPanel->gameObject->SetActive(!isPurchasing);
}

void PurchaseBallPanel::ShowStatus(std::string_view key) {
  currentPanel->gameObject->SetActive(false);
  purchaseParent->SetActive(true);
  purchasingStatusLabel->SetText(StringTable::GetString(key));
}

Routine PurchaseBallPanel::Tell(std::string key) {
  closeButton->gameObject->SetActive(false);
  ShowStatus(key);
  co_await Seconds(*statusSeconds);
}

void PurchaseBallPanel::ActivatePanel(bool active) {
  if (std::exchange(isActive, active) == active) return;
  if (active) alphaTween->gameObject->SetActive(true);
  // The offer closes right after the purchase, so its outcome stays visible for `statusSeconds`.
  const bool lingers = !active && purchaseParent->IsActive();
  alphaTween->delay = lingers ? *statusSeconds : 0;
  alphaTween->Play(active);
  if (lingers) alphaTween->ResetToBeginning();
}

Ref<ClickListener> PurchaseBallPanel::CreateClickListeners() const {
  return ListenTo(currentPanel->buyButton, closeButton);
}
