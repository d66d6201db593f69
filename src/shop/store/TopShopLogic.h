#pragma once
#include "shop/StoreDeepLinks.h"

namespace TopShopLogic {
TopShopDeepLink GetDeepLinkForCategory(ItemCategory category);  // the section that sells it
}
