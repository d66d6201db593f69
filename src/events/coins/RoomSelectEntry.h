#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "events/coins/RoomDotEntry.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "shop/gear/packs/SponsorPackAssetConfig.h"

namespace MobileConfig {
struct PoolDetail;
}

// A tile among the coin rooms: a room, or the card of the shootouts.
class RoomSelectEntryBase : public TemplateParts {
 public:
  Part<Button> button{this, "button"};
  Ref<RoomDotEntry> dotEntry;
};

// The tile of a coin room: its stake and prize, its rules, and a lock if the player can't enter yet.
class RoomSelectEntry final : public RoomSelectEntryBase {
 public:
  // Returns false and hides the tile if the room's stake or prize isn't a number.
  bool Init(const RiskPool& pool, const Ref<RoomDotEntry>& dot);
  void LockForFTE();       // during a tour to another room
  void KeepFrontForFTE();  // during a tour to this room
  bool IsLocked() const { return lockObject->IsActive(); }

  Tier GetPoolTier() const { return coinTierLimit ? coinTierLimit->maxPackTier : Tier::Amateur; }
  static Tier PlayerTier();
  bool IsPlayerTierExceedingCapTier() const { return GetPoolTier() < PlayerTier(); }

  RiskPool riskPool;
  const MobileConfig::PoolDetail* poolDetail = nullptr;
  std::int32_t entryFee = 0;  // -1: all coins

  Part<GameObject> fteReference{this, "fteReference"};
  PartList<Label> labelRoomName{this, "labelRoomName"};  // on the front and on the back

 private:
  void Created() override;
  void ShowPicture();
  void ShowLock();
  void ShowStakes(std::int32_t winnings);
  void ShowRules();
  void ShowPackCap();
  std::string GimmeText() const;
  void TurnOver(bool toBack);

  Part<GameObject> front{this, "front"}, back{this, "back"};
  Part<Button> infoButton{this, "infoButton"}, closeInfoButton{this, "closeInfoButton"};
  PartList<TextureWidget> roomTexture{this, "roomTexture"};
  Part<TextureWidget> roomSponsorLogoTexture{this, "roomSponsorLogoTexture"};

  Part<Label> labelPrize{this, "labelPrize"};
  Part<Label> labelEntryFee{this, "labelEntryFee"};
  Part<Label> labelminStake{this, "labelminStake"};
  PartList<GameObject> normalPool{this, "normalPool"}, allInPool{this, "allInPool"};
  Part<Label> labelPlayersOnline{this, "labelPlayersOnline"};
  Part<Label> labelHoleGroup{this, "labelHoleGroup"};
  Part<Label> labelTees{this, "labelTees"};
  Part<Label> labelGimmeRules{this, "labelGimmeRules"};
  Part<Label> labelCourses{this, "labelCourses"};
  Part<Label> labelTurnBased{this, "labelTurnBased"};
  PartList<Label> packCapTier{this, "packCapTier"};
  Part<Label> labelDisclaimer{this, "labelDisclaimer"};

  Part<GameObject> lockObject{this, "lockObject"};
  Part<Label> labelLockTier{this, "labelLockTier"};

  const SponsorPackAssetConfig::SponsorPackCoinRoomTierLimit* coinTierLimit = nullptr;
};
