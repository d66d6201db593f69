/*
 * Reveals rewards as rows in a block that is created on first use and kept for later reveals.
 * `RevealPrizes` hides the continue button, adds, fades in and credits one row at a time, then
 * plays the sound and the star bursts and brings the button back. `entries` holds the rows until
 * `ClearPrizes` destroys them, so call that between two reveals that should not share rows.
 */
#include "progression/rewards/GenericBadgedModalPanel.h"

#include "engine/sound/SoundSource.h"
#include "progression/rewards/MultipleRewardsEntry.h"
#include "progression/rewards/RewardSection.h"
#include "social/inbox/ItemInboxRecords.h"
#include "state/player/PlayerLogic.h"
#include "ui/text/LocalizeText.h"

PANEL(CreateGenericBadgedModalPanel, GenericBadgedModalPanel, "GenericBadgedModalPanel", BaseWidth)

void GenericBadgedModalPanel::Init(const std::string& headerText, const std::string& messageText, GameObject* badge) {
  header->SetText(headerText);
  message->gameObject->SetActive(!messageText.empty());
  message->SetText(messageText);
  if (badge) badge->SetActive(true);
}
void GenericBadgedModalPanel::SetButtonLabel(const std::string& text) {
  // The localising component is switched off first, so that it does not compete with the text set
  // here.
  if (auto* localised = continueButtonLabel->gameObject->Find<LocalizeText>()) localised->SetEnabled(false);
  continueButtonLabel->SetText(text);
}

void GenericBadgedModalPanel::AddEntry(const ItemInboxMessageAttachment& reward, const std::string* name) {
  const auto object = Instantiate(multipleRewardsEntry->rewardEntry, multipleRewardsEntry->grid);
  const Ref<EarnedRewardsEntry> entry(PartOf<EarnedRewardsEntry>(object));
  entry->Init(reward);
  // The given name replaces the whole phrase, including the amount, but only for `AddItem`; other
  // types keep the text from `Init`.
  if (name && reward.type == AttachmentType::AddItem) entry->prizeDescription->SetText(*name);
  entry->PlayAlphaTween();
  entries.push_back(entry);
}

// The lists are taken by value because the routine is suspended between rows and must not depend
// on the caller's copies.
Routine GenericBadgedModalPanel::RevealPrizes(Ref<GameObject> multipleRewardsEntryTemplate,
                                              std::vector<ItemInboxMessageAttachment> rewards,
                                              std::vector<std::string> rewardNames, bool displayMessage,
                                              BalanceMark balance) {
  continueButton->gameObject->SetActive(false);
  if (!multipleRewardsEntry) {
    const auto block = Instantiate(multipleRewardsEntryTemplate, contentLocator);
    multipleRewardsEntry = Ref<MultipleRewardsEntry>(PartOf<MultipleRewardsEntry>(block));
  }
  co_await Seconds(0.75);
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    AddEntry(rewards[i], i < rewardNames.size() ? &rewardNames[i] : nullptr);
    if (PlayerLogic::CurrentPlayer()) RewardSection::CreditReward(rewards[i], balance);
    // `AddEntry` has just added a row, so `front` exists even in the first round. All rows come
    // from the same template, so the first one's duration serves for each.
    co_await Seconds(entries.front()->tweenAlpha->duration);
  }
  if (rewardSound) rewardSound->Play();
  for (const auto& entry : entries) entry->PlayStarBurst();
  if (displayMessage) multipleRewardsEntry->tweenAlpha->PlayForward();
  co_await Seconds(0.5);
  continueButton->gameObject->SetActive(true);
}
void GenericBadgedModalPanel::ClearPrizes() {
  for (const auto& entry : entries) entry->gameObject->Destroy();
  entries.clear();
}
