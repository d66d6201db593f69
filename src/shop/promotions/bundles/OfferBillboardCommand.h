#pragma once
#include "core/commands/BaseCommand.h"
#include "engine/data/DateTime.h"
#include "engine/object/GameObject.h"

class ClickListener;
class OfferPanel;
class TopHomeMenuBillboard;

// An offer for a limited time: a card that opens a panel with the details. Without an offer the command ends at once,
// and otherwise when the time is over.
class OfferBillboardCommand : public BaseCommand {
 public:
  Event<void()> OnUIAdded;  // raised when the card is in place
  bool timedOut = false;

  bool IsPanelOpen() const { return isPanelOpen; }
  void ClosePanel();  // as the back key does

 protected:
  template <class T>
  static Ref<T> Make(BaseCommand* parent, GameObject* anchor, const std::string& gameObjectName) {
    auto command = CreateAs<T>(parent);
    command->anchor = anchor;
    command->gameObjectName = gameObjectName;
    return command;
  }

  GameObject* AddCard(const std::string& templateName);
  void AddPanel(const Ref<OfferPanel>& made);  // closed
  void StartTimer(const DateTime& endUtc);
  Routine RunCardLoop();
  Routine RunPanel();  // until the player closes it
  virtual void OnCardClicked() = 0;

  Weak<GameObject> anchor;
  Ref<TopHomeMenuBillboard> card;

 private:
  void OnSuspend() override { ShowOnly(Shown::Nothing); }
  void OnResume() override { ShowOnly(isPanelOpen ? Shown::Panel : Shown::Card); }
  void OnExit() override;
  void Destroyed() override;
  enum class Shown { Nothing, Card, Panel };
  void ShowOnly(Shown shown) const;
  void SetPanelOpen(bool isOpen);
  Routine CountDown(DateTime endUtc);

  std::string gameObjectName;
  Ref<OfferPanel> panel;
  Ref<ClickListener> purchasePanelClick;
  bool isPanelOpen = false;
};
