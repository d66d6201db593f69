/*
 * Keeps the state of a dialog in which the player picks one of three wagers. The chosen amount and
 * its number for the request both derive from one stored index, so they can't disagree.
 */
#pragma once
#include <array>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "state/game/HIOChallengeData.h"
#include "ui/BasePanel.h"

class ClickListener;
struct Player;

// Lets the player choose among three stakes, and shows what each would win.
class HoleInOneConfirmationPanel final : public BasePanel {
 public:
  using Amounts = std::array<int, 3>;  // from the least to the most

  void Init(Player& player, const Amounts& amounts, const HIOHole& hole);
  Ref<ClickListener> CreateClickListener() const;

  int Wage() const { return amounts[selected]; }
  int SelectedWageIndex() const { return int(selected) + 1; }  // counted from 1, as in the request

 private:
  void Select(std::size_t place);
  void UpdateWager();

  Part<GameObject> availableCreditsParent{this, "availableCreditsParent"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> confirmButton{this, "confirmButton"};
  PartList<Toggle> wageToggles{this, "wageToggles"};
  PartList<Label> wageAmounts{this, "wageAmounts"};
  Part<Label> coins{this, "coins"};
  Part<Label> winInTheHole{this, "winInTheHole"};
  Part<Label> winWithin1Foot{this, "winWithin1Foot"};
  Part<Label> winWithin5Feet{this, "winWithin5Feet"};
  Part<Label> winWithin1FootDesc{this, "winWithin1FootDesc"};
  Part<Label> winWithin5FeetDesc{this, "winWithin5FeetDesc"};

  // Starts as zeros, so Wage() gives 0 rather than an indeterminate value until real amounts are
  // stored.
  Amounts amounts{};
  // Counts from 0, so the initial 2 stands for the largest stake, and SelectedWageIndex() then
  // gives 3. It must stay below 3, because Wage() indexes the array directly.
  std::size_t selected = 2;
  HIOHole hole;
  int credits = 0;
};

Ref<HoleInOneConfirmationPanel> CreateHIOChallengePanel();
