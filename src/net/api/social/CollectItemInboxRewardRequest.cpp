/*
 * Reads the collected rewards from the reply. The response hands the ItemInboxReward element to
 * the nested record, whose lists hold one "e" element per item.
 */
#include "net/api/social/CollectItemInboxRewardRequest.h"

void ItemInboxReward::Fields(XmlFields& f) {
  f.List("itemInboxStorePacks", "e", itemInboxStorePacks);
  f.List("itemInboxSponsorPacks", "e", itemInboxSponsorPacks);
  f.Element("itemInboxShootoutPrize", itemInboxShootoutPrize);
  f.List("itemInboxMessageAttachments", "e", attachements);
}

void CollectItemInboxRewardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ItemInboxReward", itemInboxReward);
}
