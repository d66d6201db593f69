#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "net/api/inventory/GetSellableItemsRequest.h"

class ClickListener;
class SellBackConfirmationPanel;
class SellBackPanel;
struct BaseEvent;
struct SellBackData;

// Sells spare clubs back to the store, one at a time. The server sets the prices and reports the new balance.
class SellBackCommand final : public TypedBaseCommand<SellBackCommand> {
 public:
  enum class Result { None, ItemSold };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnExit() override;
  void SetLockInputInternal(bool isLocked) override;

  RoutineOf<bool> LoadSellableItems();
  RoutineOf<std::optional<SellBackData>> ChooseItem();  // nullopt if the list is outdated
  RoutineOf<bool> Confirm(SellBackData club);
  RoutineOf<bool> Sell(SellBackData club);

  void CreateHandle();
  Routine ShowCredits();
  void OnEventReceived(const BaseEvent& event);

  std::optional<std::vector<SellableItem>> sellableItems;  // nullopt: must be loaded
  Ref<SellBackPanel> sellBackPanel;
  Ref<SellBackConfirmationPanel> sellBackConfirmationPanel;
  Ref<ClickListener> clicks;  // of the panel in front
  NavHandlePtr navHandle;
  bool isChoosing = false, showsCredits = false;
};
