#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Celebrates a new level or tier, with what it brings.
class LevelUpPanel final : public BasePanel {
 public:
  enum class Badge { Player, Club };
  struct Rewards {
    std::int32_t credits = 0, coins = 0;
    std::size_t items = 0;  // that the store now sells to the player
  };
  void Init(Badge badge, const std::string& title, const std::string& reached, const Rewards& rewards);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton); }

 private:
  Part<GameObject> starBadge{this, "starBadge"};
  Part<GameObject> clubBadge{this, "clubBadge"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<GameObject> creditsParent{this, "creditsParent"};
  Part<Label> creditsLabel{this, "creditsLabel"};
  Part<GameObject> coinsParent{this, "coinsParent"};
  Part<Label> coinsLabel{this, "coinsLabel"};
  Part<Label> itemNameLabel{this, "itemNameLabel"};
  Part<Button> continueButton{this, "continueButton"};
};

Ref<LevelUpPanel> CreateLevelUpPanel();
