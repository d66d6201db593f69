#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

struct ClubTournamentRound;

// Asks for the cut after a round: one of three rules, each with a number.
class CCTournamentsCutlinePanel final : public BasePanel {
 public:
  void Init(const ClubTournamentRound& round);
  void SaveInto(ClubTournamentRound& round) const;  // no cut without a rule and a number

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> continueButton{this, "continueButton"};

 private:
  Part<Toggle> shotsToggle{this, "shotsToggle"};
  Part<Toggle> numPlayersToggle{this, "numPlayersToggle"};
  Part<Toggle> percentPlayersToggle{this, "percentPlayersToggle"};
  Part<TextInput> shotsInput{this, "shotsInput"};
  Part<TextInput> numPlayersInput{this, "numPlayersInput"};
  Part<TextInput> percentPlayersInput{this, "percentPlayersInput"};
};

// Asks before the last round is removed.
class ConfirmRemoveTournamentRoundsPanel final : public BasePanel {
 public:
  void Init(int rounds);

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> removeRoundButton{this, "removeRoundButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
};

Ref<CCTournamentsCutlinePanel> CreateCCTournamentsCutlinePanel();
Ref<ConfirmRemoveTournamentRoundsPanel> CreateConfirmRemoveTournamentRoundsPanel();
