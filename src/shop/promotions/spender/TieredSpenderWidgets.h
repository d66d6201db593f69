#pragma once
#include "shop/promotions/spender/TieredSpenderBaseCommand.h"

class Button;
struct Item;

// The card on the home screen, which fills its anchor. It ends when it is pressed, or with the event.
class TieredSpenderBillboardCommand final : public TieredSpenderBaseCommand {
 public:
  static Ref<TieredSpenderBillboardCommand> Create(BaseCommand* parent, GameObject* anchor);

 private:
  Ref<TieredSpenderPanel> CreatePanel() override;
  void OnAfterDependency() override { StartRoutine(EndWithEvent()); }
  Routine ProcessClick(Ref<GameObject> clicked) override;
  Routine EndWithEvent();
};

// The bar in the store's header, 300 x 64.
class TieredSpenderProgressBarWidgetCommand final : public TieredSpenderBaseCommand {
 public:
  static Ref<TieredSpenderProgressBarWidgetCommand> Create(BaseCommand* parent);
  Button* GetButton() const;  // null until the panel is loaded; the store handles the clicks

 private:
  Ref<TieredSpenderPanel> CreatePanel() override;
};

// Information on the event beside a store item, 64 high and as wide as its anchor. Hidden for items that cost coins,
// and once the last tier is reached.
class TieredSpenderItemWidgetCommand : public TieredSpenderBaseCommand {
 protected:
  template <class T>
  static Ref<T> MakeFor(BaseCommand* parent, const Item* selectedItem);

 private:
  void OnRun() override;
  bool ShouldCancelIfEndReached() const override { return true; }

  bool isCoinItem = false;
};

// On an item's card: what the next tier brings.
class TieredSpenderNextRewardWidgetCommand final : public TieredSpenderItemWidgetCommand {
 public:
  static Ref<TieredSpenderNextRewardWidgetCommand> Create(BaseCommand* parent, const Item* selectedItem);

 private:
  Ref<TieredSpenderPanel> CreatePanel() override;
};

// On a receipt: that the purchase counts.
class TieredSpenderCongratulationWidgetCommand final : public TieredSpenderItemWidgetCommand {
 public:
  static Ref<TieredSpenderCongratulationWidgetCommand> Create(BaseCommand* parent, const Item* selectedItem);

 private:
  Ref<TieredSpenderPanel> CreatePanel() override;
};
