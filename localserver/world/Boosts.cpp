/*
 * Grants boosts, aids and memberships, starts a waiting membership when its turn comes, and works
 * out what is in effect. GiveBoost sorts by benefit type: some gifts become counters on the
 * profile or stock of the club, the rest become entries under "PowerUps" whose "expires" or
 * "shotsLeft" is raised. A lower membership waits under kOtherMemberships, with its time in
 * "left", while a higher one runs. Nothing here runs on a timer: expiry is read off the clock when
 * a function asks, so the stored profile catches up when StartWaitingMembership or
 * NoteExpiredBoosts is called. Changed entries are announced through ReportBoostsChanged.
 */
#include "Boosts.h"

#include <algorithm>
#include <map>
#include <vector>

#include "ClubRecords.h"
#include "Inbox.h"
#include "Prepared.h"
#include "Purse.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

// Matches by prefix, so ids with a suffix count too. Works on definitions as well as on owned
// entries, as both carry "id".
Membership KindOfMembership(const pugi::xml_node& boost) {
  const std::string_view id = boost.attribute("id").value();
  if (id.starts_with("JEX_PLUS_MEMBER")) return Membership::Plus;
  return id.starts_with("JEX_PREMIER_MEMBER") ? Membership::Premier : Membership::None;
}

// A boost with neither attribute never runs out; the course notebook relies on that.
bool IsUsedUp(const pugi::xml_node& boost) {
  const auto expires = boost.attribute("expires"), shotsLeft = boost.attribute("shotsLeft");
  return (expires && expires.as_llong() <= UtcMilliseconds()) || (shotsLeft && shotsLeft.as_int() <= 0);
}

// With 3 days left the result is "WarningActive", with 10 days "Active"; 3 days after the end it
// is "RecentlyExpired", after 10 days "Expired".
const char* GracePeriodOf(const pugi::xml_node& membership) {
  constexpr std::int64_t kWeek = 7 * 24 * 3'600'000LL;
  const std::int64_t left = membership.attribute("expires").as_llong() - UtcMilliseconds();
  if (!IsUsedUp(membership)) return left > 0 && left <= kWeek ? "WarningActive" : "Active";
  return -left <= kWeek ? "RecentlyExpired" : "Expired";
}

// Returns a copy of the list, so callers can remove or move entries while they loop. The nodes
// themselves are handles: setting an attribute on one changes the profile.
std::vector<pugi::xml_node> BoostsOf(const Player& player) {
  const auto list = player.profile.first_child().child("PowerUps");
  return {list.begin(), list.end()};
}

pugi::xml_node DefinitionOf(const World& world, const pugi::xml_node& boost) {
  const auto boosts = Definitions(world.data / "media/PowerUps.xml").child("response").child("powerUps");
  return boosts.find_child_by_attribute("id", boost.attribute("id").value());
}

// Used-up boosts are cleared first, so the list in the event holds what is left after the change.
// The entries travel as XML text inside one attribute.
void ReportBoostsChanged(Player& player) {
  NoteExpiredBoosts(player);
  std::string boosts;
  for (const auto& boost : BoostsOf(player)) boosts += ElementText(boost);
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", kBoostChanged);
  Set(event, "PowerUps", boosts);
  player.events.push_back(ElementText(event));
}

// A new entry has neither "expires" nor "shotsLeft" and so counts as unlimited until the caller
// sets one of them.
pugi::xml_node EntryFor(pugi::xml_node list, const pugi::xml_node& definition) {
  if (const auto owned = list.find_child_by_attribute("id", definition.attribute("id").value())) return owned;
  auto entry = list.append_child("powerUpDef");
  Set(entry, "id", definition.attribute("id").value());
  Set(entry.append_child("gameDisplay"), "iconUrlRelative",
      definition.child("gameDisplay").attribute("iconUrl").value());
  return entry;
}

// Counts from the later of the old end and now. A day added to 2 hours left gives 26 hours; added
// to a boost that ended yesterday, it gives a full day from now.
void Prolong(pugi::xml_node boost, std::int64_t milliseconds) {
  Set(boost, "expires",
      std::max<std::int64_t>(boost.attribute("expires").as_llong(), UtcMilliseconds()) + milliseconds);
}

// ---- Memberships
// Only one membership runs at a time. A lower one keeps its remaining time until the higher one ends.
constexpr const char* kMembershipsInShop = "OtherSubscriptions";

// The "left" attribute tells a waiting membership from an expired one, which has "expires" and
// sits in the same list.
pugi::xml_node WaitingMembershipOf(const Player& player) {
  return player.profile.first_child().child(kOtherMemberships).find_child([](const pugi::xml_node& membership) {
    return bool(membership.attribute("left"));
  });
}

// Time for a membership that already waits is added to its entry, so there is one waiting entry at
// most.
void QueueMembership(Player& player, const char* membership, std::int64_t milliseconds) {
  auto waiting = WaitingMembershipOf(player);
  if (!waiting) {
    waiting = ChildOrNew(player.profile.first_child(), kOtherMemberships).append_child("e");
    Set(waiting, "id", membership);
  }
  Set(waiting, "left", waiting.attribute("left").as_llong() + milliseconds);
}

// Relies on the order of the Membership values. Plus bought under a running Premier is queued.
// Premier bought with 10 days of Plus left queues those 10 days, drops the Plus entry and starts
// at once. The same membership bought again is just prolonged.
void AddMembership(Player& player, const pugi::xml_node& definition, std::int64_t milliseconds) {
  const Membership added = KindOfMembership(definition);
  const char* id = definition.attribute("id").value();
  if (added < MembershipOf(player)) return QueueMembership(player, id, milliseconds);
  auto profile = player.profile.first_child();
  auto list = ChildOrNew(profile, "PowerUps");
  for (const auto& other : BoostsOf(player)) {
    if (KindOfMembership(other) == Membership::None || KindOfMembership(other) == added) continue;
    // A higher membership that still ran would have led to the return above, so one that still has
    // time here is lower than the new one.
    if (!IsUsedUp(other)) {
      QueueMembership(player, other.attribute("id").value(), other.attribute("expires").as_llong() - UtcMilliseconds());
    }
    if (KindOfMembership(other) > added) {
      ChildOrNew(profile, kOtherMemberships).append_move(other);  // expired, but can be renewed
    } else {
      list.remove_child(other);
    }
  }
  auto others = profile.child(kOtherMemberships);
  others.remove_child(others.find_child_by_attribute("id", id));  // the expired one
  Prolong(EntryFor(list, definition), milliseconds);
}

// Posts a notice, as the player wouldn't see the waiting membership anywhere else.
void PostMembershipNotice(const World& world, Player& player) {
  const auto waiting = WaitingMembershipOf(player);
  if (!waiting) return;
  // Ends up as the end of the running membership, which is when the waiting one can start and the
  // notice is out of date.
  std::int64_t ends = 0;
  for (const auto& boost : BoostsOf(player)) {
    if (KindOfMembership(boost) != Membership::None) ends = boost.attribute("expires").as_llong();
  }
  RemoveNotices(world, player, kMembershipsInShop);
  PostNotice(world, player,
             {.subject = "Plus membership on hold",
              .content = "You keep all its days. It starts when your Premier membership ends.",
              .linkText = "See the store",
              .linkPath = kMembershipsInShop,
              .ends = ends});
}

}  // namespace

// Adds to what the player has left. The "duration" in the definition is a number of shots for aids, otherwise seconds.
void GiveBoost(const World& world, Player& player, const pugi::xml_node& definition, int quantity) {
  // These benefits are plain tallies on the profile. They get no entry under "PowerUps", so no
  // boost event is sent for them.
  static const std::map<std::string, const char*> counters = {
      {"CountryClubTicket", "PassCount"}, {"CoinSpin", "CoinSpinCount"}, {"CoinScratcher", "CoinScratcherCount"}};
  const std::string benefit = definition.child("powerUpParams").attribute("benefitType").value();
  if (counters.contains(benefit)) {
    AddToProfile(player, counters.at(benefit), quantity);
    return;
  }
  if (benefit == "CountryClubSuperTicket") return GiveToClub(world, player, "superPasses", quantity);
  if (benefit == "CountryClubCourse") return GiveToClub(world, player, "courseBuilders", quantity);
  const auto profile = player.profile.first_child();
  // Two of a boost with a duration of 86400 give 172800 seconds; three of an aid with 5 shots give
  // 15. Without a duration, each piece counts as 1.
  const std::int64_t amount = definition.child("powerUpParams").attribute("duration").as_llong(1) * quantity;
  if (KindOfMembership(definition) != Membership::None) {
    // Must come before AddMembership. If Premier has ended while Plus waits, buying Plus would
    // otherwise remove the waiting entry as if it were the expired one, and its days would be
    // lost.
    StartWaitingMembership(world, player);
    AddMembership(player, definition, amount * 1000);
    PostMembershipNotice(world, player);
    return ReportBoostsChanged(player);
  }
  const auto boost = EntryFor(ChildOrNew(profile, "PowerUps"), definition);
  if (benefit == "CourseNotebook") {
    Set(profile, "OwnsCourseNotebook", 1);
  } else if (benefit == "RuvizuDid" || benefit == "DoraVez" || benefit == "SlowMeter") {
    Set(boost, "shotsLeft", boost.attribute("shotsLeft").as_int() + amount);
    // The profile holds a second count for these two aids, which has to follow the one in the
    // entry.
    if (benefit != "SlowMeter") Set(profile, benefit + "ShotsLeft", boost.attribute("shotsLeft").as_int());
  } else {
    Prolong(boost, amount * 1000);
  }
  ReportBoostsChanged(player);
}

// Does nothing while a membership runs, so it can be called at any time. Past the first check,
// each membership under "PowerUps" has ended and can be moved away.
void StartWaitingMembership(const World& world, Player& player) {
  const auto waiting = WaitingMembershipOf(player);
  if (!waiting || MembershipOf(player) != Membership::None) return;
  auto profile = player.profile.first_child();
  auto list = ChildOrNew(profile, "PowerUps"), others = profile.child(kOtherMemberships);
  std::int64_t begins = UtcMilliseconds();
  for (const auto& ended : BoostsOf(player)) {
    if (KindOfMembership(ended) == Membership::None) continue;
    // The waiting time runs from the end of the previous membership, not from this call. If
    // Premier ended 3 days ago and Plus has 10 days left, Plus ends in 7 days; with 2 days left,
    // it is already over.
    begins = ended.attribute("expires").as_llong();
    others.append_move(ended);
  }
  // Reads the id and the time from the waiting entry, so this has to happen before that entry is
  // removed.
  Set(EntryFor(list, DefinitionOf(world, waiting)), "expires", begins + waiting.attribute("left").as_llong());
  others.remove_child(waiting);
  ReportBoostsChanged(player);
  RemoveNotices(world, player, kMembershipsInShop);
  PostNotice(world, player,
             {.subject = "Your Plus membership is on",
              .content = "Premier has ended, so your Plus days are running now. The store renews "
                         "Premier for less.",
              .linkText = "See the store",
              .linkPath = kMembershipsInShop});
}

// Looks under "PowerUps" first, so a current entry wins over an expired one that was set aside.
// The result can lie in the past. A waiting membership has no "expires" and gives 0.
std::int64_t EndOfMembership(const Player& player, const char* id) {
  const auto profile = player.profile.first_child();
  for (const char* list : {"PowerUps", kOtherMemberships}) {
    const auto end = profile.child(list).find_child_by_attribute("id", id).attribute("expires");
    if (end) return end.as_llong();
  }
  return 0;
}

void UseSlowMeter(Player& player) {
  const auto boost =
      player.profile.first_child().child("PowerUps").find_child_by_attribute("id", "JEX_SLOW_METER_BOOST");
  if (!boost) return;
  // When the last shot is used, the count drops to 0 and the report below removes the entry.
  Set(boost, "shotsLeft", boost.attribute("shotsLeft").as_int() - 1);
  ReportBoostsChanged(player);
}

void NoteExpiredBoosts(Player& player) {
  for (const auto& boost : BoostsOf(player)) {
    Set(boost, "serverTimestamp", UtcMilliseconds());
    if (KindOfMembership(boost) != Membership::None) {
      Set(ChildOrNew(boost, "premierMembershipData"), "gracePeriod", GracePeriodOf(boost));
    } else if (IsUsedUp(boost)) {
      boost.parent().remove_child(boost);
    }
  }
  auto profile = player.profile.first_child();
  // Set to 1 for Plus as well, despite the name.
  Set(profile, "HasPremierMembership", int(MembershipOf(player) != Membership::None));
  const auto end = profile.attribute("UtcGearStatBoostExpired");
  // This boost lives in two attributes of the profile instead of an entry, so it needs its own
  // check, and both go together.
  if (end && ReadDate(end.value()) <= UtcMilliseconds()) {
    for (const char* boostOfSet : {"UtcGearStatBoostExpired", "GearStatBoostName"})
      profile.remove_attribute(boostOfSet);
  }
}

Membership MembershipOf(const Player& player) {
  Membership best = Membership::None;
  for (const auto& boost : BoostsOf(player)) {
    if (!IsUsedUp(boost)) best = std::max(best, KindOfMembership(boost));
  }
  return best;
}

// Effects are fractions and add up: running boosts of 0.5 and 0.25 give 75 percent.
double BoostedExperience(const World& world, const Player& player) {
  double percent = 0;
  for (const auto& boost : BoostsOf(player)) {
    const auto parameters = DefinitionOf(world, boost).child("powerUpParams");
    const bool isForExperience = parameters.attribute("benefitType").value() == std::string_view("xp");
    if (isForExperience && !IsUsedUp(boost)) percent += parameters.attribute("effect").as_double() * 100;
  }
  return percent;
}

pugi::xml_node BenefitsOf(const World& world, const Player& player) {
  for (const auto& boost : BoostsOf(player)) {
    const bool isRunning = KindOfMembership(boost) != Membership::None && !IsUsedUp(boost);
    if (isRunning) return DefinitionOf(world, boost).child("premierMembershipData");
  }
  return {};
}

// "xpBoost" is a factor, so 1.2 becomes 20 percent. Without a membership the factor defaults to 1,
// which gives 0.
double ExperienceOfMembership(const World& world, const Player& player) {
  return (BenefitsOf(world, player).attribute("xpBoost").as_double(1) - 1) * 100;
}

}  // namespace localserver
