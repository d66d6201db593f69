#pragma once
#include "engine/object/Routine.h"
#include "shop/catalogue/ZazUrazLogic.h"

class BaseCommand;
class Request;

// Functions that the screens of the classic store share.
namespace ClassicStore {
using Department = ZazUrazLogic::ZazUrazDepartment;

// Lists are loaded by category, so both functions also set the category if the department has only one.
void Enter(Department department);
void Choose(std::shared_ptr<Item> item);

bool IsOwned(const Item& item);
bool IsFilteredOut(const Item& item);  // by the filters for locked and owned items
bool IsWayBack(const GameObject& clicked);

// Both return false on failure, after an error message.
RoutineOf<bool> LoadList(Ref<BaseCommand> sender);  // of the current department
RoutineOf<bool> LoadBrands(Ref<BaseCommand> sender, std::string message);
}  // namespace ClassicStore
