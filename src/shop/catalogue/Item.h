/*
 * Describes one item of the store: what it is, what it costs, who may get it and which pieces the
 * player holds. Prices go by coins first, then by the discount and the clock, so the answer can
 * change while the object stays the same. Ownership goes by the inventory list alone. Clubs and
 * balls take their stats in as a second base class, while the other subclasses add plain fields.
 */
#pragma once
#include <array>
#include <memory>

#include "core/terms/ItemCategory.h"
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"
#include "engine/data/XmlFields.h"
#include "shop/catalogue/Brand.h"
#include "shop/catalogue/Discount.h"

struct BallStats {
  float spin = 0, distance = 0, feel = 0, durability = 0;
  void Fields(XmlFields& f);
};

struct ClubStats {
  std::string clubType, gameClubType, distance, trajectory;
  float precision = 0, forgiveness = 0, shotShaping = 0, spin = 0, meterSpeed = 0, balance = 0;
  void Fields(XmlFields& f);
};

// An item of the store, and what the player owns of it. Clubs, balls and some other types have their own subclass.
struct Item {
  // Only declared here, because a subclass needs the complete Item as its base; the definitions
  // follow below.
  struct Club;
  struct Ball;
  struct Bag;
  struct Snack;
  struct Avatar;
  static XmlKinds<Item> Kinds();

  // A piece of this item that the player owns.
  struct Inventory {
    Guid id;
    bool isEquipped = false, allowedForResale = false;
    std::int32_t quantity = 0;
    double rentalSecondsRemaining = 0, consumableSecondsRemaining = 0;  // at the reference date
    DateTime referenceDate;
    void Fields(XmlFields& f);
  };

  Guid id;
  ItemType itemType = ItemType::None;
  ItemCategory itemCategory = ItemCategory::None;
  std::string name, marketingName, pathName, descriptionShort, descriptionLong;
  std::string gameObjectId;  // of the equipment definition
  std::string color, strengthGroup;
  std::string imageSmall, imageMedium, imageLarge, imageExtra, imageGame, imageGameId;
  // Stats in nested elements. The Club and Ball subclasses have the same values as direct members
  // instead, so code must know which form it holds.
  std::optional<BallStats> ballStats;
  std::optional<ClubStats> clubStats;
  DateTime createdOn;
  std::int32_t sortOrder = 0;

  // Prices: `price` (with the discount) and `priceRetail` in credits, or `coins`
  std::int32_t price = 0, priceRetail = 0, coins = 0;
  std::optional<Discount> discount;

  // Availability
  bool isEnabled = false, isHidden = false, isLimitedTime = false;
  bool isIndividualResale = false, isGroupResale = false, isRentable = false;
  Tier minimumTier = Tier::Hack;
  std::int32_t minimumLevel = 0, maximumLevel = 0;
  std::vector<Inventory> inventory;

  // Set, group and brand
  std::optional<Guid> itemSetGuid, itemGroupGuid;
  std::vector<Guid> setItemIds, groupItems;
  Guid brandId, brandModelId;
  std::optional<Brand> brand;
  std::optional<BrandModel> brandModel;

  // Apparel, some of which is sold in limited numbers
  std::string gearCode;
  float gearScore = 0;
  bool isLimitedApparelItem = false, isMaxedApparelItem = false;
  std::int32_t itemsRemaining = 0;
  DateTime utcNextRefreshTime;

  bool IsCoinItem() const { return coins > 0; }
  // With a price of 80 and a retail price of 100, a discount gives 80 until its sale is over, then
  // 100; without a discount it is 100. Any coins above 0 win over both.
  std::int32_t Price() const { return IsCoinItem() ? coins : discount && !IsSaleOver() ? price : priceRetail; }
  std::int32_t RetailPrice() const { return IsCoinItem() ? coins : priceRetail; }
  bool IsOnSale() const;
  bool IsSaleOver() const;  // has ended since the store's reply: the retail price applies again
  // The remaining count means something only for limited apparel; an ordinary item has 0 there and
  // is not sold out.
  bool IsSoldOut() const { return isLimitedApparelItem && itemsRemaining < 1; }
  bool IsMaxedApparel() const { return isLimitedApparelItem && isMaxedApparelItem; }
  // Relies on the order of the Tier values: a minimum tier above Pro rules a gift out.
  bool IsGiftable() const { return minimumTier <= Tier::Pro; }
  bool IsOwned() const { return !inventory.empty(); }
  bool IsEquipped() const;
  bool IsRented() const;
  // Takes the date of the first piece to stand for all. An item that is not owned gives the
  // present time, so the result then differs from call to call.
  DateTime ReferenceDate() const { return IsOwned() ? inventory.front().referenceDate : DateTime::UtcNow(); }

  virtual ~Item() = default;
  // Each subclass must override this, or its copy would be cut down to a plain Item. The copy has
  // its own inventory list.
  virtual std::shared_ptr<Item> ShallowCopy() const { return std::make_shared<Item>(*this); }
  virtual void Fields(XmlFields& f);
};

struct Item::Club : Item, ClubStats {
  std::shared_ptr<Item> ShallowCopy() const override { return std::make_shared<Club>(*this); }
  void Fields(XmlFields& f) override;
};

struct Item::Ball : Item, BallStats {
  std::shared_ptr<Item> ShallowCopy() const override { return std::make_shared<Ball>(*this); }
  void Fields(XmlFields& f) override;
};

struct Item::Bag : Item {
  std::string bagType;
  std::shared_ptr<Item> ShallowCopy() const override { return std::make_shared<Bag>(*this); }
  void Fields(XmlFields& f) override;
};

struct Item::Snack : Item {
  SnackType snackType = SnackType::None;
  std::shared_ptr<Item> ShallowCopy() const override { return std::make_shared<Snack>(*this); }
  void Fields(XmlFields& f) override;
};

struct Item::Avatar : Item {
  std::string gender;
  std::array<std::string, 10> avatarItems;
  std::shared_ptr<Item> ShallowCopy() const override { return std::make_shared<Avatar>(*this); }
  void Fields(XmlFields& f) override;
};
