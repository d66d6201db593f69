/*
 * Checks two kinds of short inbox text: the title chosen from a message's components and subject,
 * and the age of a message. The title test binds an entity family first, because BitsOf turns
 * component names into the bits that the title lookup takes.
 */
#include "net/SignedInTest.h"
#include "social/inbox/InboxMessageEntry.h"
#include "social/inbox/ItemInboxLogic.h"

namespace {
using InboxTexts = SignedInTest;

// Takes the list by value because it puts the prefix on its own copy: "MessageComponent" is looked
// up as "ItemInboxMessageComponent".
std::int64_t BitsOf(std::vector<std::string> names) {
  for (std::string& name : names) name = "ItemInbox" + name;
  return ItemInboxServerGameEntity::GetComponentsBitField(names);
}
}  // namespace

TEST_F(InboxTexts, ComponentsMakeTheTitle) {
  SharedGameEntityDef::Family family{.id = 1, .name = "ItemInbox", .components = {}};
  for (const std::string name :
       {"StorePackComponent", "GoldStorePackComponent", "SilverStorePackComponent", "SponsorPackComponent",
        "BronzeSponsorPackComponent", "CSRewardComponent", "StaticNotificationComponent", "PromotionEarnedComponent",
        "GiftReceivedComponent", "MessageComponent"}) {
    // The id is the size before the push, so ids run from 0 to 9 in list order.
    family.components.push_back({int(family.components.size()), "ItemInbox" + name});
  }
  ItemInboxServerGameEntity::Bind({{family}, {}});

  // The table fixes which part wins: gold over silver, and a bronze sponsor pack over a gold store
  // pack. A subject is ignored for an earned promotion but replaces the title of a gift.
  const struct {
    std::vector<std::string> components;
    const char *subject, *title;
  } cases[] = {
      {{"StorePackComponent", "SilverStorePackComponent", "GoldStorePackComponent"}, "", "Gold pack"},
      {{"StorePackComponent", "SilverStorePackComponent", "CSRewardComponent"}, "", "A gift from us: Silver pack"},
      {{"SponsorPackComponent", "BronzeSponsorPackComponent", "GoldStorePackComponent"}, "", "Bronze sponsor pack"},
      {{"SponsorPackComponent", "StorePackComponent"}, "", "Inbox.StorePack.SponsorPack.Short"},
      {{"PromotionEarnedComponent"}, "ignored", "You have earned something"},
      {{"StaticNotificationComponent"}, "WELCOME", "Your inbox"},
      {{"GiftReceivedComponent"}, "", "A gift!"},
      {{"GiftReceivedComponent"}, "For the long seventh", "For the long seventh"},
      {{"MessageComponent"}, "Larkwater has changed", "Larkwater has changed"},
      {{"StaticNotificationComponent"}, "", "Inbox.Short"},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(ItemInboxLogic::GetShortStringForItemInboxItem(BitsOf(one.components), one.subject), one.title);
  }
  for (const char* language : {"de", "es", "fr"}) {
    StringTable::SetLanguageByCode(language);
    EXPECT_EQ(ItemInboxLogic::GetShortStringForItemInboxItem(0, ""), "Inbox.Short") << language;
  }
}

TEST_F(InboxTexts, AgesAreWholeMinutesOrHours) {
  // A negative age counts as 0 minutes, and 119 minutes are cut to 1 hour, not rounded to 2.
  for (const auto& [minutes, text] :
       {std::pair(-90, "0 minutes ago"), {1, "1 minute ago"}, {59, "59 minutes ago"}, {119, "1 hour ago"}}) {
    EXPECT_EQ(InboxMessageEntry::AgeText(TimeSpan::FromMinutes(minutes)), text);
  }
}
