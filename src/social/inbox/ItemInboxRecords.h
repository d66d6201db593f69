/*
 * Declares the plain data of inbox messages, their attachments, prizes and profiles. The records
 * do no work beyond naming their XML fields; ItemInboxContent is also a base of the message
 * component, which adds attachments to it.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/records/Reward.h"

ENUM(ItemInboxType, Attachment, DeepLink, ExternalLink, Simple)
ENUM(AttachmentType, AddItem, AddSpins, AddCredits, AddCoins, AddApparelPack, AddXp, AddScratchers, AddSubscription,
     AddGear, AddGearLevel, AddMysteryBox)
ENUM(CountryClubMessageType, None, Welcome)

// Something that comes with a message.
struct ItemInboxAttachment {
  AttachmentType type = AttachmentType::AddItem;
  std::string code;
  std::int32_t quantity = 0;
  static ItemInboxAttachment Of(const Reward& reward);  // for displaying the reward
  void Fields(XmlFields& f);
};

// Fields hides the base's version instead of overriding it, as it isn't virtual. Called through an
// ItemInboxAttachment, it would leave out the gear packs.
struct ItemInboxMessageAttachment : ItemInboxAttachment {
  std::vector<SponsorPackData> gearPacks;
  void Fields(XmlFields& f);
};

// A player's short profile.
struct ItemInboxMiniProfile {
  std::string userName, userId, imageUrl, averageScore, tierCode, country;
  std::int32_t experienceLevel = 0;
  void Fields(XmlFields& f);
};

// The prizes of a shootout.
struct ItemInboxShootoutPrize {
  struct Ball {
    std::string code;
    std::int32_t quantity = 0;
    void Fields(XmlFields& f);
  };

  std::int32_t rank = 0, credits = 0, coins = 0;
  Ball ball;
  std::vector<SponsorPackData> packs;
  std::vector<Reward> prizes;

  void Fields(XmlFields& f);
};

// The text of a message.
struct ItemInboxContent {
  std::string subject, content, linkText, linkPath;
  ItemInboxType itemInboxType = ItemInboxType::Attachment;
  bool isDeletable = false;
  // Empty for a message without an expiration date, so check it before use.
  std::optional<DateTime> expirationDate;
  void Fields(XmlFields& f);
};
