/*
 * Shows one row made of a name and two amounts. Init puts the three strings into the labels
 * unchanged, so the caller formats them, and a further call simply replaces the texts.
 */
#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// One figure of the statistics, the player's beside the opponent's.
class MPStatCategoryEntry final : public TemplateParts {
 public:
  void Init(const std::string& name, const std::string& playerAmount, const std::string& opponentAmount) {
    nameLabel->SetText(name);
    playerAmountLabel->SetText(playerAmount);
    opponentAmountLabel->SetText(opponentAmount);
  }

 private:
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> playerAmountLabel{this, "playerAmountLabel"};
  Part<Label> opponentAmountLabel{this, "opponentAmountLabel"};
};
