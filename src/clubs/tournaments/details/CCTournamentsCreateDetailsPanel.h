/*
 * Declares the panel of the wizard's first page, which Init fills from the tournament and SaveInto
 * reads back into it, while the owning command waits for clicks.
 */
#pragma once
#include "core/terms/GameType.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CountryClubCreateTournamentData;

class CCTournamentsCreateDetailsPanel final : public BasePanel {
 public:
  void Init(const CountryClubCreateTournamentData& tournament);
  void SaveInto(CountryClubCreateTournamentData& tournament) const;
  GameType ChosenGameType() const;
  // The text fields aren't listened to, as SaveInto reads them when the page is saved.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton, gameTypeSelector); }

  // The command compares clicks with this button to know when to leave its loop.
  Part<Button> continueButton{this, "continueButton"};

 private:
  Part<Toggle> tournamentTypeSelector{this, "tournamentTypeSelector"};  // on: rounds, off: bracket
  Part<Toggle> bracketToggle{this, "bracketToggle"};
  Part<GameObject> lockParent{this, "lockParent"};
  Part<Toggle> gameTypeSelector{this, "gameTypeSelector"};  // on: stroke play, off: skill challenge
  Part<Toggle> challengeToggle{this, "challengeToggle"};
  Part<TextInput> nameInput{this, "nameInput"};
  Part<TextInput> descriptionInput{this, "descriptionInput"};
};

Ref<CCTournamentsCreateDetailsPanel> CreateCCTournamentsCreateDetailsPanel();
