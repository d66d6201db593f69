#pragma once
#include "engine/object/Routine.h"
#include "shop/catalogue/ZazUrazLogic.h"

class BaseCommand;
class Request;

// What the screens of the classic store have in common.
namespace ClassicStore {
using Department = ZazUrazLogic::ZazUrazDepartment;

// Lists are loaded by category, so each of these also names the category of a department that has only one.
void Enter(Department department);
void Choose(std::shared_ptr<Item> item);

bool IsOwned(const Item& item);
bool IsFilteredOut(const Item& item);  // as locked or owned
bool IsWayBack(const GameObject& clicked);

// Each answers whether it succeeded; the player has been told of a failure.
RoutineOf<bool> LoadList(Ref<BaseCommand> sender);  // of the current department
RoutineOf<bool> LoadBrands(Ref<BaseCommand> sender, std::string message);
}  // namespace ClassicStore
