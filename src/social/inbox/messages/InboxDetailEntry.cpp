/*
 * Fills one tile in either of two ways: with a picture loaded from a URL, or with the reward look
 * for an amount. Both go through SetDetails, so the name and count follow the same rules.
 */
#include "social/inbox/messages/InboxDetailEntry.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"

void InboxDetailEntry::SetMessage(const ItemInboxLogic::InboxDetails& details) {
  ResetIcons();
  SetDetails(details.name, details.count);
  ImageLoader::Load(this, details.url, imageTexture, ImageLoader::SetActive);
}

void InboxDetailEntry::SetAmount(AttachmentType kind, const std::string& name, std::int32_t count) {
  ShowReward({kind, "", count}, RewardLook::Style::Amount);
  SetDetails(name, count);
}

void InboxDetailEntry::SetDetails(const std::string& name, std::int32_t count) {
  labelName->SetText(name);
  // A count of 0 hides the label, while 1 still shows as "x1".
  labelLevel->SetText(count == 0 ? "" : "x" + ToText(count, "N0"));
  labelLevel->gameObject->SetActive(count != 0);
}
