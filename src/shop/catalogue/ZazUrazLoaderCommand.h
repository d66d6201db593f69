#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"
#include "shop/catalogue/ZazUrazLogic.h"

struct SendOptions;

// Loads the items of a shelf into the catalogue's list. If the load fails, the previous list stays.
class ZazUrazLoaderCommand final : public TypedBaseCommand<ZazUrazLoaderCommand> {
 public:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  enum class Result { Success, Failure };

  static Ref<ZazUrazLoaderCommand> Create(BaseCommand* parent);  // for `ZazUrazLogic::currentShelf`
  static Ref<ZazUrazLoaderCommand> CreateForTopShop(BaseCommand* parent, const ZazUrazLogic::Shelf& shelf,
                                                    ItemSortOrder order, bool displayLoader);

  bool isUnasked = false;  // background refresh: shows neither progress nor errors
  Result result = Result::Success;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadDepartment();
  RoutineOf<bool> LoadCategory(ItemSortOrder order, std::string messageKey);
  RoutineOf<bool> LoadBrand();
  RoutineOf<bool> LoadCoinGear();
  RoutineOf<bool> LoadApparel();
  SendOptions Saying(const std::string& message) const;

  ZazUrazLogic::Shelf shelf;
  ItemSortOrder sortOrder = ItemSortOrder::PriceDescending;
  bool displayLoader = true, loadTopShopItems = false;
};
