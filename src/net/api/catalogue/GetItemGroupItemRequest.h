/*
 * Requests one item of a group by its game id, with a flag for availability in a game.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "shop/catalogue/ItemWrapper.h"

class GetItemGroupItemRequest final : public StoreRequest<ItemGroupItem> {
 public:
  GetItemGroupItemRequest(const std::string& gameItemId, bool availableInGame)
      : StoreRequest(UrlPath("/zazuraz/itemgroupitem/{}", gameItemId), Access::Bearer),
        availableInGame(availableInGame) {}

  void AddQuery(UriQueryBuilder& query) const override;

 private:
  /* Fixed at construction and sent in both cases, so that false reaches the server too. */
  const bool availableInGame;
};
