/*
 * Turns reward attachments into three prize texts and shows each in the slot with the same index.
 * An empty text means the prize was not won.
 */
#include "clubs/boards/ClubPrizesEntry.h"

#include "social/inbox/ItemInboxRecords.h"

ClubPrizesEntry::Texts ClubPrizesEntry::TextsOf(const std::vector<ItemInboxMessageAttachment>& rewards) {
  // All slots start empty; if two rewards fit one slot, the later text replaces the earlier.
  Texts texts(3);
  for (const auto& reward : rewards) {
    const bool isItem = reward.type == AttachmentType::AddItem || reward.type == AttachmentType::AddGear;
    if (reward.type == AttachmentType::AddCredits) texts[0] = ToText(reward.quantity, "N0");
    if (isItem && reward.code == "JEX_SUPER_TICKET") texts[1] = "x" + ToText(reward.quantity, "N0");
    if (isItem && reward.code == "JEX_COURSEBUILDER") texts[2] = "x" + ToText(reward.quantity, "N0");
  }
  return texts;
}

void ClubPrizesEntry::Show(const Texts& texts) {
  for (std::size_t i = 0; i < prizeParents.size(); ++i) {
    // Slots beyond the given texts count as empty and are hidden too.
    const std::string text = i < texts.size() ? texts[i] : "";
    prizeParents[i]->SetActive(!text.empty());
    prizeLabels[i]->SetText(text);
  }
}
