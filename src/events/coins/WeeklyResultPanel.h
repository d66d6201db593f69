#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct SoftCurrencyMessage;

// The player's weekly result in the coin league: the rank, the new division, and the prizes.
class WeeklyResultPanel final : public BasePanel {
 public:
  enum class DivisionStatus { None, HighestDivision, Inactive, Promoted, Demoted, Unlocking };
  static DivisionStatus GetPlayerStatus(std::string_view body);  // from the text of the server's message

  void Init(const SoftCurrencyMessage& message, bool hasAward);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, collectButton); }
  void ShowAward();     // in place of the result
  void OfferToClose();  // if the prize can't be collected now

 private:
  void SetAward(const SoftCurrencyMessage& message, bool canCollect);

  Part<GameObject> offsetParent{this, "offsetParent"};
  Part<Label> rankLabel{this, "rankLabel"};
  Part<Label> preLabel{this, "preLabel"};
  Part<Label> divisionLabel{this, "divisionLabel"};
  Part<Label> promotionCappedLabel{this, "promotionCappedLabel"};
  Part<GameObject> rewardParent{this, "rewardParent"};
  Part<Label> rewardPrizeLabel{this, "rewardPrizeLabel"};
  Part<GameObject> rentalParent{this, "rentalParent"};
  Part<Label> rentalLabel{this, "rentalLabel"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> collectButton{this, "collectButton"};
  Part<GameObject> coinsAwardParent{this, "coinsAwardParent"};
  Part<GameObject> coinsAwardIcon{this, "coinsAwardIcon"};
  Part<Label> coinsAwardLabel{this, "coinsAwardLabel"};
  Part<GameObject> rentalAwardIcon{this, "rentalAwardIcon"};  // when there are no coins
  Part<Label> rentalAwardLabel{this, "rentalAwardLabel"};
};

Ref<WeeklyResultPanel> CreateWeeklyResultPanel();
