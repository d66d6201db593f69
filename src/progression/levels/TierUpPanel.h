#pragma once
#include "progression/levels/LevelUpItem.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A new tier on one screen: its name, its credits, and what it unlocks. Nothing in the game uses it yet.
class TierUpPanel final : public BasePanel {
 public:
  void Init(const NewTierMessage& message);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton, zazUrazButton); }

 private:
  void CreateEntries(const std::vector<NewLevelMessage::Item>& unlocks);

  Part<LevelUpItem> cardTemplate{this, "cardTemplate"};
  Part<Button> zazUrazButton{this, "zazUrazButton"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Label> tier{this, "tier"};
  Part<Label> credits{this, "credits"};
  Part<GameObject> grid{this, "grid"};
};

Ref<TierUpPanel> CreateTierUpPanel();
