/*
 * Declares the card for gear, equipment, coins and credits. Call one of the Init variants first,
 * then AnimateIn, and ConvertToCoins or ConvertToCredits if the reward is exchanged. Init alone
 * sets apparelItem, and that decides whether AnimateIn goes on to count cards.
 */
#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/ProgressBar.h"
#include "events/coins/CoinAward.h"
#include "shop/gear/GearAttribute.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/packs/PackAward.h"
#include "shop/gear/packs/PackCard.h"

// The card of a reward. For gear, it also shows the progress to the next level.
class SponsorPackRewardEntry final : public PackCard {
 public:
  void Init(const SponsorPackData::ApparelItem& won);
  void InitEquipment(const std::string& itemId, std::int32_t count);
  void InitCoins();
  void InitCredits();

  Routine AnimateIn();
  Routine ConvertToCoins(std::int64_t coins);
  Routine ConvertToCredits(std::int64_t credits);

 private:
  // Group numbers handed to Play. They have to agree with the groups of the card's tweens.
  enum TweenGroup {
    CoinConversion = 86,
    CreditConversion = 87,
    RewardShow = 100,
    RewardToBar = 101,
    BarFill = 102,
    BarShake = 103
  };

  // Sets only the title. The other simple Init variants build on it and switch on their own icon
  // or count.
  void InitWithoutAnims(const std::string& title);
  void ShowGear(const GearDef& gear);
  void ShowProgress();
  void ShowFullBar(const std::string& text);
  Routine CountCards();

  Part<Label> itemName{this, "itemName"}, levelProgress{this, "levelProgress"}, itemCount{this, "itemCount"};
  Part<Label> rdName{this, "rdName"}, rdPoints{this, "rdPoints"}, rdPointsAnimation{this, "rdPointsAnimation"};
  Part<Label> coinConversion{this, "coinConversion"}, creditConversion{this, "creditConversion"};
  PartList<GearAttribute> attributes{this, "attributes"};
  Part<ProgressBar> levelProgressBar{this, "levelProgressBar"};
  Part<GameObject> newLabelObject{this, "newLabelObject"}, gearSection{this, "gearSection"};
  Part<GameObject> countSection{this, "countSection"}, coinIcon{this, "coinIcon"}, creditIcon{this, "creditIcon"};
  Part<TextureWidget> itemTexture{this, "itemTexture"}, brandTexture{this, "brandTexture"};
  Part<Widget> rarityBackground{this, "rarityBackground"};
  Part<ParticleSystem> sparks{this, "sparks"};
  Part<CoinAward> coinAward{this, "coinAward"};

  std::optional<SponsorPackData::ApparelItem> apparelItem;  // set only for gear
  // Empty if the gear is unknown or has no next upgrade. Test it before use, as ShowProgress and
  // CountCards do.
  std::optional<GearConfig::UpgradeCost> upgradeCost;
  // Both describe the player before the award. CountCards later adds the won quantity to
  // currentCardCount, while currentLevel stays.
  std::int32_t currentLevel = 1, currentCardCount = 0;
  bool isSpecial = false;  // new, or not of common rarity
};
