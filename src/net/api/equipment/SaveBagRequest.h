/*
 * Saves what the player carries: a bag, a ball and clubs, with the ids of replacement clubs. The
 * reply lists club items.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct SaveBagResponse : BaseResponse {
  std::vector<ClubItemData> clubItems;
  void Fields(XmlFields& f);
};

class SaveBagRequest final : public GameServerRequest<SaveBagResponse> {
 public:
  std::string bagId, ballId;
  std::vector<std::string> clubIds, replacementIds;
  /* 0 means that no set is named. */
  std::int32_t bagSetNumber = 0;

  SaveBagRequest() : GameServerRequest("SaveBag") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
