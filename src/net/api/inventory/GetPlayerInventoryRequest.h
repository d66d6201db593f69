#pragma once
#include "core/terms/ItemCategory.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/equipment/EquipmentInventory.h"

class FormFields;
class UriQueryBuilder;

// A player's items by their place in the bag. `csUserId` 0: the signed-in player.
class GetPlayerInventoryRequest final : public StoreRequest<EquipmentInventory> {
 public:
  ItemType itemType = ItemType::None;
  bool equippedOnly = false, includeRentals = false, topShop = false, returnRecommended = false;

  explicit GetPlayerInventoryRequest(std::int32_t csUserId = 0)
      : StoreRequest("", Access::Bearer, csUserId ? Method::Post : Method::Get), csUserId(csUserId) {}

  std::string GetUrlPath() const override;
  void AddQuery(UriQueryBuilder& query) const override;

 private:
  void AddFields(FormFields& form) const override { form.Add("csUserId", csUserId); }

  const std::int32_t csUserId;
};
