#pragma once
#include "clubs/ClubBillboards.h"
#include "events/EventBillboards.h"
#include "menu/MainMenuCardCommand.h"
#include "shop/promotions/ActiveDepositPromoData.h"
#include "shop/promotions/SpecialBillboardCommand.h"
#include "shop/promotions/StoreBillboards.h"

class ShootoutsMainMenuEntry;
class TopHomeMenuPanel;

// Slot for a card. Shows one kind of card after the other, each until its event ends; the last kind stays.
class MainMenuCardSlotCommand : public BaseCommand {
 public:
  void Init(MainMenuCardCommand::MenuCardSlot slot, TopHomeMenuPanel* panel, const ShootoutsDataPtr& shootouts,
            const MainMenuCardCommand::Select& select);

 protected:
  template <class Card>
  Ref<Card> Make() {
    const Ref<Card> card = Card::Create(this, menuPanel, anchor);
    card->onButtonPush = onButtonPush;
    return card;
  }
  template <class Card>
  Ref<Card> Stay() {
    const Ref<Card> card = Make<Card>();
    card->Run();
    return card;
  }
  // Shows the club's clash until the card is clicked or no clash is on. Functions that return bool tell whether a click
  // has opened another screen.
  RoutineOf<bool> ShowClash();

  MainMenuCardCommand::Select onButtonPush;
  ShootoutsDataPtr shootoutsData;
  Weak<GameObject> anchor;
  Weak<TopHomeMenuPanel> menuPanel;

 private:
  void OnSuspend() override { SuspendChildCommands(); }  // never resumed: the home screen creates new cards
};

// Offers of the store
class MainMenuCardLeftSlotCommand final : public MainMenuCardSlotCommand {
 private:
  void OnRun() override;
  void OnPromoUpdate();
  void Restart();
  Routine ShowCards();
  Routine ShowDepositPromotion();
  RoutineOf<bool> ShowTieredSpender();
  RoutineOf<bool> ShowPromoBundle();

  Ref<::Run> chain;
  // State that the choice of cards depends on
  struct Occasion {
    std::optional<ActiveDepositPromoData> promotion;
    int level = 0, boughtLevelUpBundle = 0;
    static Occasion Now();
    bool operator==(const Occasion&) const = default;
  };
  Occasion occasion;
};

// The operators' special card, or an event
class MainMenuCardCenterSlotCommand final : public MainMenuCardSlotCommand {
 private:
  Routine RunInternal() override;
};

// Events, and the player's club
class MainMenuCardRightSlotCommand final : public MainMenuCardSlotCommand {
 public:
  void UpdateTurfWarEvent();

 private:
  Routine RunInternal() override;
  Routine ShowShootout();
  Routine ShowClub();

  Ref<ShootoutsMainMenuEntry> shootout;
  Ref<TurfWarBillboardCommand> turfWar;
};
