/*
 * Moves the classic store between departments and loads what they show, through the state in
 * `ZazUrazLogic`. `Enter` or `Choose` sets `currentShelf`, from which `LoadList` then creates its
 * loader, so the shelf must be set first. The filter test reads the shared flags each time it is
 * called.
 */
#include "shop/catalogue/classic/ClassicStore.h"

#include "core/events/ApplicationEventManager.h"
#include "net/api/catalogue/GetBrandsRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLoaderCommand.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

namespace ClassicStore {
void Enter(Department department) {
  ZazUrazLogic::currentShelf->department = department;
  // Balls, accessories and club sets each start on a fixed category; other departments keep the
  // current one.
  if (department == Department::Balls) ZazUrazLogic::currentShelf->category = ItemCategory::Balls;
  if (department == Department::Accessories) ZazUrazLogic::currentShelf->category = ItemCategory::Drinks;
  if (department == Department::ClubSets) ZazUrazLogic::currentShelf->category = ItemCategory::Bundles;
}

void Choose(std::shared_ptr<Item> item) {
  ZazUrazLogic::SetSelectedItem(std::move(item));
  // `SetSelectedItem` has just set the department from the item but fills in the category only for
  // clubs, so `Enter` adds it for the rest.
  Enter(ZazUrazLogic::currentShelf->department);
}

bool IsOwned(const Item& item) {
  // Gear that `GearLogic` doesn't report as owned is still looked up by its id.
  if (item.itemType == ItemType::Gear && GearLogic::DoesPlayerOwnGear(item.gameObjectId)) return true;
  return PlayerLogic::OwnedByPlayer(item.id);
}

bool IsFilteredOut(const Item& item) {
  return (*ZazUrazLogic::hideLockedItems && ZazUrazLogic::IsItemLockedForPlayer(item)) ||
         (*ZazUrazLogic::hideOwnedItems && IsOwned(item));
}

bool IsWayBack(const GameObject& clicked) {
  return clicked.name == "ButtonBack" || clicked.name == ApplicationEventManager::AndroidBackKeyName;
}

RoutineOf<bool> LoadList(Ref<BaseCommand> sender) {
  const auto loader = co_await Call(ZazUrazLoaderCommand::Create(sender));
  // After a failure, `loadedDepartment` still names the department that was loaded before.
  if (loader->result != ZazUrazLoaderCommand::Result::Success) co_return false;
  *ZazUrazLogic::loadedDepartment = ZazUrazLogic::currentShelf->department;
  co_return true;
}

RoutineOf<bool> LoadBrands(Ref<BaseCommand> sender, std::string message) {
  const auto request = New<GetBrandsRequest>();
  if (!co_await Send(sender, request, message)) co_return false;
  *ZazUrazLogic::brands = *request->response;
  co_return true;
}
}  // namespace ClassicStore
