#pragma once
#include <vector>

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

// Asks for the seconds per shot: a preset, a typed number, or no limit.
class CCTournamentsShotClockOptionsPanel final : public BasePanel {
 public:
  int shotclockAmount = 0;  // 0: no limit

  Part<Button> continueButton{this, "continueButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  void Created() override;
  void OnInput();

  Part<TextInput> shotclockInput{this, "shotclockInput"};
  Part<Toggle> clockOffToggle{this, "clockOffToggle"};
  PartList<Toggle> clockToggles{this, "clockToggles"};  // named after their seconds
};

// Asks which tiers may enter.
class CCTournamentsTierSelectionPanel final : public BasePanel {
 public:
  void Init(const std::vector<bool>& allowed);
  void SetAll(bool on);
  std::vector<bool> Chosen() const;

  Part<Button> selectAllButton{this, "selectAllButton"};
  Part<Button> clearButton{this, "clearButton"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  PartList<Toggle> tierToggles{this, "tierToggles"};  // in the order of the tiers
};

Ref<CCTournamentsShotClockOptionsPanel> CreateCCTournamentsShotClockOptionsPanel();
Ref<CCTournamentsTierSelectionPanel> CreateCCTournamentsTierSelectionPanel();
