#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/Tweens.h"
#include "progression/levels/LevelUpItem.h"
#include "progression/levels/TierLadder.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Celebrates a new level or tier in sections, one after the other: level, tier, credits, coins, and the offered items.
class LevelUpPanel final : public BasePanel {
 public:
  using DisplayMode = LevelUpOffers::DisplayMode;
  using ItemDef = LevelUpOffers::ItemDef;
  enum class STATE { LEVEL, CREDIT, COINS, TIERUP, UNLOCK, RENTAL, CLOSE };

  struct Content {
    std::optional<NewLevelMessage> newLevelMessage{};
    std::optional<NewTierMessage> newTierMessage{};
    std::int32_t extraCredits = 0, extraCoins = 0;  // ignored if there is a new level
    std::vector<ItemDef> items{};
    bool inGame = false;
  };

  STATE currentState = STATE::LEVEL;
  Part<Button> zazUrazButton{this, "zazUrazButton"};

  void Init(Content shown);  // also starts the animation
  void SetTitle(const std::string& text);
  Until WaitForCloseState() const;   // without items, the panel reaches that state by itself
  Until WaitForItemDisplay() const;  // also ends if the catalogue has failed and there are no cards
  Routine ClosePanel();

  Ref<ClickListener> CreateClickListener() const;
  void EnableButtons(bool enable);  // except for those on the cards
  void LockRegularRentals();
  void LockCoinRentals();

  // Targets for the tutorial's pointer
  GameObject* FteReferenceSprite() const;  // null if there is no offer
  GameObject* FteContinueButtonReferenceSprite() const;

 private:
  Routine Celebrate();
  Routine PlaySection(Ref<PlayTween> section);
  Routine ShowTierAnimation();
  Routine LoadItems();
  Routine ShowItems();
  void CreateItems();
  void ShowContinueButtons();

  static constexpr std::size_t mostItems = 16;

  Part<SoundSource> levelUpAudio{this, "levelUpAudio"};
  Part<TweenAlpha> closePanelTweenAlpha{this, "levelUpAudio"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<PlayTween> levelUpParent{this, "levelUpParent"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<PlayTween> tierUpParent{this, "tierUpParent"};
  Part<TierLadder> tierGridParent{this, "tierGridParent"};
  Part<PlayTween> creditsParent{this, "creditsParent"};
  Part<Label> creditsLabel{this, "creditsLabel"};
  Part<Label> creditsEchoLabel{this, "creditsEchoLabel"};
  Part<PlayTween> coinsParent{this, "coinsParent"};
  Part<Label> coinsLabel{this, "coinsLabel"};
  Part<Label> coinsEchoLabel{this, "coinsEchoLabel"};
  Part<GameObject> itemsUnlockParent{this, "itemsUnlockParent"};
  Part<GameObject> loading{this, "loading"};
  Part<Label> itemNameLabel{this, "itemNameLabel"};
  Part<GameObject> itemTable{this, "itemTable"};
  Part<LevelUpItem> cardTemplate{this, "cardTemplate"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> continueButton2{this, "continueButton2"};  // shown beside the shop button
  Value<float> itemRevealInterval{this, "itemRevealInterval", 0.25f};

  Content content;
  std::int32_t creditsAwarded = 0, coinsAwarded = 0;
  std::vector<ItemDef> loadedItems;
  std::vector<Ref<LevelUpItem>> levelUpItems;
  bool itemsReady = false, itemsReadyToDisplay = false;
};

Ref<LevelUpPanel> CreateLevelUpPanel();
