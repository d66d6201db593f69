/*
 * Runs the shared life of a timed offer: a card, a panel that starts hidden, and a countdown that
 * ends the command. A subclass adds the card and the panel first, then starts the timer and awaits
 * either the card loop or a single showing of the panel. `isPanelOpen` decides which of the two is
 * visible after a resume, and whether promotion refreshes are paused.
 */
#include "shop/promotions/bundles/OfferBillboardCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "engine/ui/templates/Template.h"
#include "menu/title/BackDropCommand.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/TopHomeMenuBillboard.h"
#include "shop/promotions/bundles/OfferPanel.h"
#include "ui/ClickListener.h"

GameObject* OfferBillboardCommand::AddCard(const std::string& templateName) {
  const Ref<GameObject> object = Own(Template::Open("DynamicEntries/TopHome/" + templateName, anchor));
  object->name = gameObjectName;
  return object;
}

void OfferBillboardCommand::AddPanel(const Ref<OfferPanel>& made) {
  panel = Own(made);
  panel->gameObject->SetActive(false);
  purchasePanelClick = ListenTo(panel->closeButton);
}

void OfferBillboardCommand::StartTimer(const DateTime& endUtc) {
  // A command without a card still needs the timer, as the countdown is what ends it when time is
  // up.
  if (card) card->CountDownTo(endUtc);
  StartRoutine(CountDown(endUtc));
}

Routine OfferBillboardCommand::CountDown(DateTime endUtc) {
  while (DateTime::UtcNow() < endUtc) {
    if (isPanelOpen && panel) panel->ShowTimeLeft(endUtc - DateTime::UtcNow());
    co_await NextFrame();
  }
  timedOut = true;
  // The command may have exited by other means already, and must not exit twice.
  if (GetState() < State::Exited) Exit();
}

Routine OfferBillboardCommand::RunCardLoop() {
  const auto clicks = ListenTo(card->button);
  // The loop has no end of its own; the command's exit stops it.
  for (;;) {
    clicks->PopAll();
    co_await clicks;
    OnCardClicked();
    co_await RunPanel();
  }
}

Routine OfferBillboardCommand::RunPanel() {
  // A click left from before the opening would close the panel at once.
  purchasePanelClick->PopAll();
  SetPanelOpen(true);
  panel->OnOpened();
  co_await purchasePanelClick;
  SetPanelOpen(false);
}

void OfferBillboardCommand::ClosePanel() {
  if (purchasePanelClick) purchasePanelClick->FakeClick(ApplicationEventManager::AndroidBackKeyObject());
}

// Promotions aren't refreshed while the panel is open, because a refresh rebuilds the cards and closes the panel.
void OfferBillboardCommand::SetPanelOpen(bool isOpen) {
  // Repeated calls with the same state stop here, so each pause of the refresh is matched by one
  // release.
  if (std::exchange(isPanelOpen, isOpen) == isOpen) return;
  ShowOnly(isOpen ? Shown::Panel : Shown::Card);
  PromoManager::PauseRefresh(isOpen);
}

void OfferBillboardCommand::ShowOnly(Shown shown) const {
  if (card) card->gameObject->SetActive(shown == Shown::Card);
  if (!panel) return;
  panel->gameObject->SetActive(shown == Shown::Panel);
  purchasePanelClick->DisableDeviceKeys();
  if (shown == Shown::Panel) purchasePanelClick->EnableDeviceKeys();
}

void OfferBillboardCommand::OnExit() {
  // This releases the refresh but shows the card again, so hiding everything has to come second.
  SetPanelOpen(false);
  ShowOnly(Shown::Nothing);
}

void OfferBillboardCommand::Destroyed() {
  if (purchasePanelClick) purchasePanelClick->DisableDeviceKeys();
  // Still true only if the command is destroyed without passing through OnExit, which would leave
  // the refresh paused.
  if (isPanelOpen) PromoManager::PauseRefresh(false);
  if (BackDropCommand* backdrop = BackDropCommand::Instance(); backdrop && panel) backdrop->AllowFadeIns();
}
