/*
 * Holds the typed records that can belong to an inbox entry, and the interface through which a
 * record picks its view. ServerGameEntity.cpp creates a record by the name of its XML element and
 * fills it through Fields; code that has the entity then finds the record by its C++ type. Render
 * dispatches twice: the type of the record selects the override, and the override selects the
 * method of the view. Gifts, packs and other types without an override return false.
 */
#pragma once
#include "net/records/Promotion.h"
#include "social/inbox/ItemInboxRecords.h"

struct ItemInboxServerGameEntity;
struct ItemInboxShootoutPrizeComponentData;
struct ItemInboxCountryClubMessageData;

// The inbox screen's interface for components, which choose how their entry is shown.
struct IItemInboxView {
  virtual ~IItemInboxView() = default;
  virtual void RenderAdminMessage(const ItemInboxServerGameEntity& entity) = 0;
  virtual void RenderCountryClubMessage(const ItemInboxServerGameEntity& entity,
                                        const ItemInboxCountryClubMessageData& message) = 0;
  virtual void RenderItemContainer(const ItemInboxShootoutPrizeComponentData& prize) = 0;
};

// A component of an inbox entry. Each type is an XML element with its own name.
struct ItemInboxComponentData {
  virtual ~ItemInboxComponentData() = default;
  virtual void Fields(XmlFields& f) = 0;

  // Returns false to use the default view.
  virtual bool Render(IItemInboxView& /*view*/, const ItemInboxServerGameEntity& /*entity*/) const { return false; }
};

// The content is a second base, so a message can be passed on as an ItemInboxContent, which
// ItemInboxMessageData relies on.
struct ItemInboxMessageComponentData final : ItemInboxComponentData, ItemInboxContent {
  std::string componentName;
  std::vector<ItemInboxAttachment> attachments;
  void Fields(XmlFields& f) override;
  bool Render(IItemInboxView& view, const ItemInboxServerGameEntity& entity) const override;
};

struct ItemInboxCountryClubMessageData final : ItemInboxComponentData {
  CountryClubMessageType ccMessageType = CountryClubMessageType::None;
  std::string clubName;
  std::int32_t clubId = 0;
  void Fields(XmlFields& f) override;
  bool Render(IItemInboxView& view, const ItemInboxServerGameEntity& entity) const override;
};

struct ItemInboxGiftReceivedComponentData final : ItemInboxComponentData {
  ItemInboxMiniProfile from;
  std::string gameObjectId, personalMessage;
  // FindInboxDetails multiplies only by quantities above 1, so this default leaves the count of
  // the equipment as it is.
  std::int32_t count = 1;
  void Fields(XmlFields& f) override;
};

struct ItemInboxPromotionEarnedComponentData final : ItemInboxComponentData {
  // While this is false, the promotion's name isn't offered to the texts and the key gets the
  // fragment "PromotionEarnedNoMeta".
  bool exists = false;
  Promotion promotion;
  void Fields(XmlFields& f) override;
};

struct ItemInboxShootoutPrizeComponentData final : ItemInboxComponentData {
  struct Pack {
    std::int32_t count = 0;
    std::string color;
    void Fields(XmlFields& f);
  };
  std::int32_t rank = 0, itemCount = 0, coins = 0, credits = 0;
  std::string itemId;
  std::vector<Pack> packs;
  std::vector<Reward> rewards;

  void Fields(XmlFields& f) override;
  bool Render(IItemInboxView& view, const ItemInboxServerGameEntity& entity) const override;
};

// A number of gear packs of one colour.
struct ItemInboxPackComponentData : ItemInboxComponentData {
  std::int32_t count = 0;
  std::string packColor;
  void Fields(XmlFields& f) override;
};
// Adds no fields, but being a type of its own lets a search by type tell store packs from sponsor
// packs.
struct ItemInboxStorePackComponentData final : ItemInboxPackComponentData {};
struct ItemInboxSponsorPackComponentData final : ItemInboxPackComponentData {
  std::string sponsor;
  void Fields(XmlFields& f) override;
};

struct ItemInboxStaticNotificationComponentData final : ItemInboxComponentData {
  std::string code;  // of a text that the client holds
  void Fields(XmlFields& f) override { f.Attribute("code", code); }
};

struct ItemInboxTransactionComponentData final : ItemInboxComponentData {
  std::string description;
  void Fields(XmlFields& f) override { f.Attribute("description", description); }
};
