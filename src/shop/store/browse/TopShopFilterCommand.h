#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/store/TopShopFilterData.h"

class TopShopFilterPanel;

// The filter screen of the store. It changes a copy of the settings.
class TopShopFilterCommand final : public TypedBaseCommand<TopShopFilterCommand> {
 public:
  enum class CommandResult { Back, Reset, Filter };

  static Ref<TopShopFilterCommand> Create(BaseCommand* parent, const TopShopFilterData& filterData);

  CommandResult result = CommandResult::Filter;
  TopShopFilterData filterData;

 private:
  Routine RunInternal() override;
  void Reset();
  void Change(const GameObject* toggle);
  void LogApply() const;

  Ref<TopShopFilterPanel> topshopFilterPanel;
  int itemCount = 0;  // for analytics; 0 until a filter changes
};
