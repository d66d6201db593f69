#pragma once
#include "clubs/ClubBillboards.h"
#include "events/EventBillboards.h"
#include "menu/MainMenuCardCommand.h"
#include "shop/promotions/ActiveDepositPromoData.h"
#include "shop/promotions/SpecialBillboardCommand.h"
#include "shop/promotions/StoreBillboards.h"

class ShootoutsMainMenuEntry;
class TopHomeMenuPanel;

// A place for a card. It tries one kind after the other, each until that ends; the last one stays.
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
  // The contest of the player's club, until it is pressed or there is none. Those that answer say whether they have led
  // the player away.
  RoutineOf<bool> ShowClash();

  MainMenuCardCommand::Select onButtonPush;
  ShootoutsDataPtr shootoutsData;
  Weak<GameObject> anchor;
  Weak<TopHomeMenuPanel> menuPanel;

 private:
  void OnSuspend() override { SuspendChildCommands(); }  // For good: the home screen then chooses its cards anew.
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
  // What the cards were chosen by
  struct Occasion {
    std::optional<ActiveDepositPromoData> promotion;
    int level = 0, boughtLevelUpBundle = 0;
    static Occasion Now();
    bool operator==(const Occasion&) const = default;
  };
  Occasion occasion;
};

// What the operators want to show, or an event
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
