#pragma once
#include "core/terms/ItemCategory.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

class EquipPlayerItemsRequest final : public StoreRequest<> {
 public:
  EquipPlayerItemsRequest(ItemType itemType, std::string gameObjectId)
      : StoreRequest("/zazuraz/items/equip", Access::Bearer),
        itemType(itemType),
        gameObjectId(std::move(gameObjectId)) {}

 private:
  void AddFields(FormFields& form) const override;

  const ItemType itemType;
  const std::string gameObjectId;
};
