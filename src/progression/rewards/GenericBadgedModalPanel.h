#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "state/player/BalanceMark.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class EarnedRewardsEntry;
class MultipleRewardsEntry;
class SoundSource;
struct ItemInboxMessageAttachment;

// Congratulates the player with a badge, and reveals the rewards one by one before the player can continue.
class GenericBadgedModalPanel final : public BasePanel {
 public:
  Part<GameObject> starBadge{this, "starBadge"};
  Part<GameObject> ccBadge{this, "ccBadge"};
  Part<Button> continueButton{this, "continueButton"};

  void Init(const std::string& headerText, const std::string& messageText, GameObject* badge);
  void SetButtonLabel(const std::string& text);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton); }

  // Coins and experience are credited as they appear. `rewardNames` has the names of items, by the index of the reward.
  Routine RevealPrizes(Ref<GameObject> multipleRewardsEntryTemplate, std::vector<ItemInboxMessageAttachment> rewards,
                       std::vector<std::string> rewardNames, bool displayMessage, BalanceMark balance);
  void ClearPrizes();

 private:
  void AddEntry(const ItemInboxMessageAttachment& reward, const std::string* name);

  Part<Label> header{this, "header"};
  Part<Label> message{this, "message"};
  Part<Label> continueButtonLabel{this, "continueButtonLabel"};
  Part<GameObject> contentLocator{this, "contentLocator"};
  Part<SoundSource> rewardSound{this, "rewardSound", Optional};
  Ref<MultipleRewardsEntry> multipleRewardsEntry;
  std::vector<Ref<EarnedRewardsEntry>> entries;
};

Ref<GenericBadgedModalPanel> CreateGenericBadgedModalPanel();
