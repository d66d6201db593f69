/*
 * Redeems the campaign code in a request's path: the code must be in the prepared list and new to
 * the player, is then noted as used, and its rewards are granted and listed in the reply.
 */
#include "store/Campaigns.h"

#include <algorithm>
#include <cctype>

#include "common/Xml.h"
#include "world/Prepared.h"
#include "world/Rewards.h"

namespace localserver {

void RedeemCampaignCode(StoreCall& call, Reply& reply) {
  // In "/campaign/abc/redeem" the code begins at 10 and the last slash is at 13, which gives
  // "abc". It is compared as "ABC", so the list must spell its ids in capitals.
  const std::size_t begin = call.path.find('/', 1) + 1;
  std::string code = call.path.substr(begin, call.path.rfind('/') - begin);
  std::ranges::transform(code, code.begin(), [](unsigned char c) { return static_cast<char>(std::toupper(c)); });

  const auto codes = LoadPrepared(call.world, nullptr, "codes");
  const auto campaign = codes ? codes->child("codes").find_child_by_attribute("id", code.c_str()) : pugi::xml_node();
  if (!campaign) throw StoreError{"Input_IdInvalid", "We don't know this code. Check the letters and try again."};
  auto used = Kept(call.world, *call.player, "Codes");
  if (used.find_child_by_attribute("id", code.c_str())) {
    throw StoreError{"ZazUraz_PlayerAlreadyOwns", "You have already used this code."};
  }
  Set(used.append_child("code"), "id", code);

  pugi::xml_document document;
  auto result = document.append_child("PromoCampaignResult");
  AddText(result, "Status", "Redeemed");
  auto attachments = result.append_child("Attachments");
  // Grant works on the copy in the reply and not on the campaign's own entry.
  for (const auto reward : campaign.children("e")) Grant(call.world, *call.player, attachments.append_copy(reward));
  reply.body = ToText(document);
}

}  // namespace localserver
