/*
 * Puts messages into a player's inbox, takes them out again, and queues the events that tell the
 * client. A post has three steps: AddEntry stores a bare entry in the kept reply, the poster fills
 * in its component, and SendInboxEntry queues a copy of the result. The sending must come last,
 * since later changes would reach the inbox but not the event. Events also carry the number of
 * messages, which is counted after the inbox has changed.
 */
#include "Inbox.h"

#include <algorithm>
#include <functional>

#include "Prepared.h"
#include "Ties.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "store/Catalogue.h"

namespace localserver {

namespace {

constexpr const char* kInbox = "GetOwnedGameEntity";
// These names serve twice: to look up a component's number in the definitions, and as the name of
// its element in the entry.
constexpr const char* kGiftComponent = "ItemInboxGiftReceivedComponent";
constexpr const char* kMessageComponent = "ItemInboxMessageComponent";
constexpr const char* kNoticeComponent = "ItemInboxStaticNotificationComponent";
constexpr const char* kClubComponent = "ItemInboxCountryClubComponent";
constexpr const char* kShootoutComponent = "ItemInboxShootoutPrizeComponent";

// The client reads the numbers from the same file.
void MarkAs(const World& world, pugi::xml_node entry, const char* component) {
  const auto& definitions = Definitions(world.data / "media" / "GameEntityDef.xml");
  const auto family = definitions.select_node("//gameEntityFamily[@name='ItemInbox']").node();
  // The component's id is the position of its bit: an id of 3 sets the value 8.
  const int bit = family.child("components").find_child_by_attribute("name", component).attribute("id").as_int();
  Set(entry, "gameEntityFamilyId", family.attribute("id").as_int());
  // Bits set before are kept, so that one entry can have several components, as the club's welcome
  // does. The shift is done in 64 bits, as ids may go beyond 31.
  Set(entry, "componentsBitField", entry.attribute("componentsBitField").as_llong() | 1LL << bit);
}

// A snapshot: the message goes on showing the giver's name, level and tier as they were when the
// gift was sent.
void WriteGiver(const Player& giver, pugi::xml_node from) {
  const auto profile = giver.profile.first_child();
  Set(from, "userName", giver.username);
  Set(from, "userId", giver.userId);
  Set(from, "experienceLevel", profile.attribute("Level").as_int(1));
  Set(from, "averageScore", profile.attribute("AverageScore").value());
  Set(from, "tierCode", giver.Tier());
  Set(from, "country", profile.attribute("Region").value());
}

// The event lives in the caller's document, which must exist until the event is turned into text.
// Add or remove the entry before this call, or the count will be off by one.
pugi::xml_node BeginInboxEvent(const World& world, Player& player, pugi::xml_document& document, int code) {
  auto event = document.append_child("e");
  Set(event, "Code", code);
  Set(event, "count", CountOwnMessages(world, player) + CountGlobalMessages(world, player));
  return event;
}

// The caller fills in the component.
pugi::xml_node AddEntry(const World& world, Player& recipient, const std::string& subject, const char* component) {
  auto entry = InboxOf(world, recipient).append_child("GameEntity");
  Set(entry, "gameEntityId", RandomId());
  MarkAs(world, entry, component);
  auto main = entry.append_child("mainComponent");
  Set(main, "userId", recipient.userId);
  Set(main, "subject", subject);
  Set(main, "created", WriteDate(UtcMilliseconds()));
  entry.append_child("components").append_child(component);
  return entry;
}

void SendInboxEntry(const World& world, Player& recipient, const pugi::xml_node& entry) {
  pugi::xml_document document;
  auto event = BeginInboxEvent(world, recipient, document, kLetterCame);
  // Entries are called "GameEntity" in the inbox, but "gameEntity" in the event. Only the copy is
  // renamed.
  event.append_copy(entry).set_name("gameEntity");
  recipient.events.push_back(ElementText(event));
}

}  // namespace

pugi::xml_node InboxOf(const World& world, Player& player) { return Kept(world, player, kInbox); }

// Entries without the attribute are the player's own.
bool IsGlobal(const pugi::xml_node& entry) { return entry.attribute("global").as_bool(); }

int CountOwnMessages(const World& world, Player& player) {
  const auto entries = InboxOf(world, player).children("GameEntity");
  return static_cast<int>(std::count_if(entries.begin(), entries.end(), std::not_fn(IsGlobal)));
}

int CountGlobalMessages(const World& world, Player& player) {
  const auto entries = InboxOf(world, player).children("GameEntity");
  return static_cast<int>(std::count_if(entries.begin(), entries.end(), IsGlobal));
}

void PostGift(const World& world, const Player& giver, Player& recipient, const Ware& ware, int count,
              const std::string& message) {
  const auto entry = AddEntry(world, recipient, "A gift from " + giver.username, kGiftComponent);
  auto gift = entry.child("components").child(kGiftComponent);
  // HasGiftWaiting finds the gift by this attribute.
  Set(gift, "gameObjectId", ware.gameId);
  Set(gift, "count", count);
  Set(gift, "personalMessage", message);
  WriteGiver(giver, gift.append_child("from"));
  SendInboxEntry(world, recipient, entry);
}

void PostRewards(const World& world, Player& recipient, const std::string& subject, const std::string& content,
                 const pugi::xml_node& rewards) {
  const auto entry = AddEntry(world, recipient, subject, kMessageComponent);
  auto message = entry.child("components").child(kMessageComponent);
  Set(message, "Subject", subject);
  Set(message, "Content", content);
  Set(message, "Type", "Attachment");
  Set(message, "IsDeletable", "True");
  auto attachments = message.append_child("Attachments");
  // The rewards are copied, so the caller may drop its document afterwards, as EndWeekOfStars
  // does.
  for (const auto reward : rewards.children()) attachments.append_copy(reward);
  SendInboxEntry(world, recipient, entry);
}

void PostNotice(const World& world, Player& recipient, const LinkedNotice& notice) {
  const auto entry = AddEntry(world, recipient, notice.subject, kMessageComponent);
  auto message = entry.child("components").child(kMessageComponent);
  Set(message, "Subject", notice.subject);
  Set(message, "Content", notice.content);
  Set(message, "LinkText", notice.linkText);
  Set(message, "LinkPath", notice.linkPath);
  Set(message, "Type", "DeepLink");
  Set(message, "IsDeletable", "True");
  // An end of 0 leaves the date out, and the notice doesn't expire.
  if (notice.ends) Set(message, "ExpirationDate", WriteDate(notice.ends));
  // The number of events so far marks where those of this call begin, which HoldMissedEvents needs
  // to tell them from older ones.
  const std::size_t told = recipient.events.size();
  SendInboxEntry(world, recipient, entry);
  HoldMissedEvents(recipient, told);
}

// Removes every message that has this link. The path must not be empty, as entries without a link
// read as empty and would match.
void RemoveNotices(const World& world, Player& recipient, const std::string& linkPath) {
  const auto leadsThere = [&](const pugi::xml_node& entry) {
    const auto message = entry.child("components").child(kMessageComponent);
    return message.attribute("LinkPath").value() == linkPath;
  };
  // Without this check, InboxOf would be asked for an inbox that the player doesn't have yet.
  if (!recipient.replies.contains(kInbox)) return;  // no messages so far
  // The loop below searches from the start after each removal, because the removed node can't lead
  // to the next one. Each removal queues its own event, all of them after this mark.
  const std::size_t told = recipient.events.size();
  while (const auto entry = InboxOf(world, recipient).find_child(leadsThere)) RemoveFromInbox(world, recipient, entry);
  HoldMissedEvents(recipient, told);
}

void PostClubWelcome(const World& world, Player& member, const pugi::xml_node& club) {
  if (member.IsBot()) return;
  const auto entry = AddEntry(world, member, "CountryClubWelcome", kNoticeComponent);
  Set(entry.child("components").child(kNoticeComponent), "code", "CountryClubWelcome");
  // The entry was marked as a notice by AddEntry. This second mark belongs to the club component
  // added next; an entry needs both the bit and the element.
  MarkAs(world, entry, kClubComponent);
  const auto welcome = entry.child("components").append_child(kClubComponent);
  Set(welcome, "CCMessageType", "Welcome");
  Set(welcome, "ClubName", club.attribute("name").value());
  Set(welcome, "ClubId", club.attribute("id").value());
  SendInboxEntry(world, member, entry);
}

void PostShootoutPrize(const World& world, Player& recipient, const ShootoutWinnings& prize) {
  // The subject is a small JSON object, such as {"Name":"Sunday"}, and not plain text.
  const auto entry = AddEntry(world, recipient, R"({"Name":")" + prize.shootout + "\"}", kShootoutComponent);
  auto component = entry.child("components").child(kShootoutComponent);
  Set(component, "rank", prize.place);
  Set(component, "credits", prize.credits);
  Set(component, "coins", prize.coins);
  // Without balls, both attributes are left out instead of being written as 0.
  if (prize.balls > 0) {
    Set(component, "item_id", prize.ball);
    Set(component, "item_count", prize.balls);
  }
  // The list is written even if there are no items.
  auto items = component.append_child("items");
  for (const auto item : prize.items.children()) items.append_copy(item);
  SendInboxEntry(world, recipient, entry);
}

// The handle that the caller passed is invalid afterwards.
void RemoveFromInbox(const World& world, Player& player, pugi::xml_node entry) {
  // The id is copied because its text belongs to the node that the next line destroys.
  const std::string id = entry.attribute("gameEntityId").value();
  entry.parent().remove_child(entry);
  pugi::xml_document document;
  auto event = BeginInboxEvent(world, player, document, kLetterGone);
  Set(event, "gameEntityId", id);
  player.events.push_back(ElementText(event));
}

// Searches the whole tree, since the attribute sits on the gift component deep inside an entry and
// not on the entry itself.
bool HasGiftWaiting(const World& world, Player& player, const Ware& ware) {
  return !InboxOf(world, player)
              .find_node(
                  [&](const pugi::xml_node& node) { return node.attribute("gameObjectId").value() == ware.gameId; })
              .empty();
}

}  // namespace localserver
