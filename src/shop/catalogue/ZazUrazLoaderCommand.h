#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ZazUrazLogic.h"

class Request;
struct TopShopData;

// Fills the catalogue's list with the items of the current department. A failed load keeps the list before.
class ZazUrazLoaderCommand final : public TypedBaseCommand<ZazUrazLoaderCommand> {
 public:
  using Department = ZazUrazLogic::ZazUrazDepartment;
  enum class Result { Success, Failure };

  using TypedBaseCommand::Create;
  static Ref<ZazUrazLoaderCommand> Create(BaseCommand* parent, Department department);
  static Ref<ZazUrazLoaderCommand> CreateForTopShop(BaseCommand* parent, Department department,
                                                    std::shared_ptr<const TopShopData> data, bool displayLoader);

  Result result = Result::Success;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadDepartment();
  RoutineOf<bool> LoadCategory(ItemSortOrder order, ItemCategory category, std::string messageKey);
  RoutineOf<bool> LoadBrand();
  RoutineOf<bool> LoadCoinGear();
  RoutineOf<bool> LoadApparel();
  RoutineOf<bool> Send(Ref<Request> request, std::string message);
  ItemSortOrder FilterSort() const;

  std::shared_ptr<const TopShopData> topShopData;
  bool displayLoader = true, loadTopShopItems = false;
};
