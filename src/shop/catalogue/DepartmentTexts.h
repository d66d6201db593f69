#pragma once
#include <string>
#include <string_view>

#include "core/terms/ItemCategory.h"
#include "shop/catalogue/ZazUrazLogic.h"

// The store's departments: what is sold in which, and their names.
namespace EnumConverter {
ZazUrazLogic::ZazUrazDepartment ItemTypeToZazUrazType(ItemType type);
ZazUrazLogic::ZazUrazDepartment ItemCategoryToZazUrazType(ItemCategory category);
std::string ZazUrazDepartmentToLocalizedString(ZazUrazLogic::ZazUrazDepartment department);
}  // namespace EnumConverter
