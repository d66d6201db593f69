#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

// Asks for an amount of credits: a preset or a typed number. The template defines which amounts are valid.
class CreditAmountPanel final : public BasePanel {
 public:
  int Amount() const { return amount; }

  Part<Button> continueButton{this, "continueButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  void Created() override;
  void OnInput();

  Part<TextInput> input{this, "input"};
  PartList<Toggle> presetToggles{this, "presetToggles"};  // named after their amounts
  Value<int> least{this, "least", 1};
  Value<int> most{this, "most", 1000};
  Value<int> multipleOf{this, "multipleOf", 1};
  int amount = 0;
};

Ref<CreditAmountPanel> CreateCCTournamentsCustomEntryFeePanel();
Ref<CreditAmountPanel> CreateCCTournamentsPurseCustomAmountPanel();
