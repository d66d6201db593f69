/*
 * Holds the choice of fee, purse and payout between Init and SaveInto. Toggles say whether an
 * amount applies and the integers say how much, so an amount survives being switched off and on
 * again. The owner listens to the public buttons and passes new amounts to the setters.
 */
#pragma once
#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

class CCTournamentsCreatePursePanel final : public BasePanel {
 public:
  void Init(const CountryClubCreateTournamentData& tournament);
  void SetEntryFee(int credits);
  void SetPurseAmount(int credits);
  void SaveInto(CountryClubCreateTournamentData& tournament) const;

  Part<Button> entryFeeButton{this, "entryFeeButton"};
  Part<Button> purseButton{this, "purseButton"};
  Part<Button> continueButton{this, "continueButton"};

 private:
  using Payout = CountryClubCreateTournamentData::Payout;
  // Entry i belongs to toggle i, so a new payout needs a place here, a toggle in the template and
  // a text in Refresh.
  static constexpr Payout payouts[] = {Payout::Winner, Payout::Top3, Payout::Top4, Payout::Top10};

  void Refresh();
  // Inverted, because the toggle stands for free entry.
  bool HasFee() const { return !entryFeeToggle->Value(); }
  bool HasPurse() const { return addToPurseToggle->Value(); }
  std::optional<Payout> ChosenPayout() const;

  Part<Toggle> entryFeeToggle{this, "entryFeeToggle"};  // on: free to enter
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<Label> clubLimitLabel{this, "clubLimitLabel"};
  Part<Toggle> addToPurseToggle{this, "addToPurseToggle"};
  Part<Label> purseLabel{this, "purseLabel"};
  Part<GameObject> payoutToggleParent{this, "payoutToggleParent"};
  PartList<Toggle> payoutToggles{this, "payoutToggles"};  // in the order of `payouts`

  Part<Label> summaryEntryFeeLabel{this, "summaryEntryFeeLabel"};
  Part<Label> summaryPurseLabel{this, "summaryPurseLabel"};
  Part<Label> summaryPayoutLabel{this, "summaryPayoutLabel"};

  int entryFee = 0, addToPurse = 0;
  bool canBeFree = true, canHaveFee = true;
};

Ref<CCTournamentsCreatePursePanel> CreateCCTournamentsCreatePursePanel();
