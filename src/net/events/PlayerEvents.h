/*
 * Declares the events that tell the client about changes to the player's own account: balances,
 * levels, equipment, purchases, inbox and flags. Most carry the new value, so a handler can take
 * it over directly, and a few only announce that something has changed. Fields fills the members
 * from XML, and the values before that are the defaults given here. Where no ToBreadcrumb is
 * declared, the inherited one is used.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/events/BaseEvent.h"
#include "net/records/SponsorPackData.h"
#include "progression/levels/LevelMessages.h"
#include "shop/gear/PowerUpItemData.h"
#include "social/inbox/ServerGameEntity.h"
#include "state/player/PlayerEnums.h"

// Carries no details, so a handler learns only that the inventory is different now.
struct InventoryChangedEvent : BaseEvent {};

struct EquippedBallSetChangedEvent : BaseEvent {
  std::string ballId;
  std::int32_t ballCount = 0, ballDegradation = 0, ballRevision = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct CreditBalanceChangedEvent : BaseEvent {
  std::int32_t credits = 0;
  bool hasEnoughCreditsForChallenge = false;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct CoinBalanceChangedEvent : BaseEvent {
  // 64 bits wide, unlike the credits, so a balance above 2,147,483,647 fits. Keep that width when
  // passing it on.
  std::int64_t coins = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct NewLevelMessageEvent : BaseEvent {
  std::vector<NewLevelMessage> newLevelMessages;
  void Fields(XmlFields& f) override;
};

struct NewTierMessageEvent : BaseEvent {
  std::vector<NewTierMessage> newTierMessages;
  void Fields(XmlFields& f) override;
};

struct PowerUpChangedEvent : BaseEvent {
  // Use PowerUpItems() to get at the single items.
  std::string powerUpString;  // escaped XML elements

  std::vector<PowerUpItemData> PowerUpItems() const;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct UserInfoChangeEvent : BaseEvent {
  std::int32_t age = 0;
  // Unknown until the status has been read, so it must not be taken as a statement about the
  // player's age.
  AgeStatus ageStatus = AgeStatus::Unknown;
  std::string region, subRegion;
  void Fields(XmlFields& f) override;
};

// Packs of gear that were bought have arrived.
struct GearPurchaseEvent : BaseEvent {
  std::vector<SponsorPackData> gearPacks;
  void Fields(XmlFields& f) override;
};

// Single pieces of gear that were bought have arrived.
struct GearItemPurchaseEvent : BaseEvent {
  struct GearItemPurchaseData {
    // Level and count are texts too, so they have to be converted before calculating with them.
    std::string gearCode, level, count;
    void Fields(XmlFields& f);
  };

  std::vector<GearItemPurchaseData> gearItems;
  void Fields(XmlFields& f) override;
};

struct NewItemInboxItemEvent : BaseEvent {
  std::int32_t itemInboxItemCount = 0;
  // Empty if the message came without the entity. Test it before use; the count is read
  // independently of it.
  std::optional<ItemInboxServerGameEntity> serverGameEntity;
  void Fields(XmlFields& f) override;
};

struct ItemInboxItemDeletedEvent : BaseEvent {
  std::int32_t itemInboxItemCount = 0;  // that are left
  std::string gameEntityId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Has no members: the event itself is the request to act.
struct PlayerConsentRequiresActionEvent : BaseEvent {};

struct TieredSpenderProgressEvent : BaseEvent {
  // The amounts before and after let a handler see which thresholds were passed in between. Both
  // are 64 bits wide.
  std::int64_t previousSpent = 0, totalSpent = 0;
  std::int32_t redeemedTier = 0, redeemableTier = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Used for both achievements and goals.
struct AchievementUpdateEvent : BaseEvent {
  std::string achievementId;
  // Progress and redemption are separate numbers, so a level can be reached before it is redeemed.
  std::int32_t levelProgress = 0, levelRedeemed = 0;
  void Fields(XmlFields& f) override;
};

// A feature flag that all clients share has changed.
struct SharedFlagUpdateEvent : BaseEvent {
  std::int32_t flagId = 0;
  std::string flagName;
  // Compare it as text, since it isn't limited to the two words of a boolean.
  std::string newValue;  // "True" or another text
  void Fields(XmlFields& f) override;
};
