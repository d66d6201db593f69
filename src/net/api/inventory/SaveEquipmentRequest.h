/*
 * Equips a ball and clubs and receives an EquipmentInventory back. The ids travel as form fields,
 * while topShop goes into the query.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/equipment/EquipmentInventory.h"

class FormFields;
class UriQueryBuilder;

// Puts a ball and clubs into the bag.
class SaveEquipmentRequest final : public StoreRequest<EquipmentInventory> {
 public:
  std::int32_t topShop = 1;

  SaveEquipmentRequest(std::string ballId, std::string clubIds)
      : StoreRequest("/zazuraz/items/equip/", Access::Bearer), ballId(std::move(ballId)), clubIds(std::move(clubIds)) {}

  void AddQuery(UriQueryBuilder& query) const override { query.Add("topShop", topShop); }

 private:
  void AddFields(FormFields& form) const override;

  // clubIds is one string passed on unchanged, so the caller must format it.
  const std::string ballId, clubIds;
};
