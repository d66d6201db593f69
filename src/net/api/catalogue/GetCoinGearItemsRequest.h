/*
 * Requests items sold for coins, each with places for two upgrades, and can reduce the reply to
 * the main items.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemList.h"

class FormFields;

struct CoinGearItem {
  std::shared_ptr<Item> item, upgradeItem1, upgradeItem2;
  void Fields(XmlFields& f);
};

// Items that can be bought with coins.
class GetCoinGearItemsRequest final : public StoreRequest<std::vector<CoinGearItem>> {
 public:
  // Goes out as the form field `upgrades`, so set it before sending the request.
  bool includeUpgrades = true;

  GetCoinGearItemsRequest() : StoreRequest("/zazuraz/items/coingear", Access::Bearer) {
    replyName = "ArrayOfCoinGearItem";
  }

  ItemList GetItemList() const;  // without the upgrades

 private:
  void AddFields(FormFields& form) const override { form.Add("upgrades", includeUpgrades); }
};
