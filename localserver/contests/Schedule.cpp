/*
 * Turns the contest plans in the XML files into contests of the world. `BeginSchedule` gathers the
 * plans in `world.plans`, replaces purses by prizes, and gives a plan that has a beginning but no
 * contest its first one. From then on `AnnounceNext` finds the plan again by the id stored in the
 * contest and adds a successor one interval later. Both go through `Announce`, which builds the
 * contest with `ReadPlan` and gives it an id derived from the plan's id and the running number.
 */
#include "contests/Schedule.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <sstream>

#include "common/Xml.h"
#include "common/XmlFile.h"
#include "world/Prepared.h"
#include "world/World.h"

namespace localserver {

namespace {

constexpr std::int64_t kHour = 3'600'000, kDay = 24 * kHour;

// "20s", "5m", "-6h", "7d"
std::int64_t ReadSpan(std::string_view text) {
  // A missing attribute arrives here as empty text, so it counts as a span of zero. For `every`
  // that means no repetition.
  if (text.empty()) return 0;
  // Any other last character means seconds, so "20" is the same as "20s".
  const std::int64_t unit = text.back() == 'd'   ? kDay
                            : text.back() == 'h' ? kHour
                            : text.back() == 'm' ? kHour / 60
                                                 : 1000;
  // `atoll` keeps the sign and stops at the unit letter: "-6h" gives -6 * 3,600,000 = -21,600,000
  // ms.
  return std::atoll(std::string(text).c_str()) * unit;
}

// "-6h" is relative to the beginning of the world; "monday+6h" is the last such time before it.
std::int64_t ReadBeginning(std::string_view text, const World& world) {
  constexpr std::string_view kMonday = "monday";
  constexpr std::int64_t kWeek = 7 * kDay;
  if (!text.starts_with(kMonday)) return world.began + ReadSpan(text);
  const std::int64_t first = world.monday + ReadSpan(text.substr(kMonday.size()));
  // Adds the whole weeks that fit between the two times. If the world began 16 days after `first`,
  // that is two weeks, and the result lies two days before the beginning.
  return first + (world.began - first) / kWeek * kWeek;
}

// Contest number 0 keeps the plan's id. Later ones get a suffix, as in "cup-3", unless the id has
// the length of a GUID. Then the number is added to its first eight hex digits, so that the form
// stays the same: "000000ff-..." with number 1 becomes "00000100-...".
std::string IdOf(const std::string& plan, int number) {
  constexpr std::size_t kGuidLength = 36;
  if (!number) return plan;
  if (plan.size() != kGuidLength) return plan + "-" + std::to_string(number);
  std::string first;
  // The cast to 32 bits lets the sum wrap around, so there are always eight digits, and negative
  // numbers work too.
  auto digits =
      static_cast<std::uint32_t>(std::stoul(plan.substr(0, 8), nullptr, 16) + static_cast<std::uint64_t>(number));
  for (int i = 0; i < 8; ++i, digits /= 16) first.insert(first.begin(), "0123456789abcdef"[digits % 16]);
  return first + plan.substr(8);
}

// `stay` has several forms: "winners", a number such as "16", a share such as "50%", or a number
// with a plus sign such as "+3". Without it, `wayOn` keeps its default.
Phase ReadPhase(const pugi::xml_node& node) {
  const std::string stay = node.attribute("stay").value();
  Phase phase{.name = node.attribute("name").value(),
              .lasts = ReadSpan(node.attribute("lasts").value()),
              .takesEntrants = node.attribute("enter").as_bool(),
              .takesResults = node.attribute("play").as_bool(),
              .endsWhenFull = node.attribute("full").value() == std::string_view("ends"),
              .isSecondChance = node.attribute("second").as_bool(),
              .goesOn = node.attribute("goesOn").as_bool()};
  if (stay == "winners") phase.wayOn = Advancement::Winners;
  if (phase.wayOn != Advancement::Winners && !stay.empty()) phase.wayOn = Advancement::Best;
  // Has to come after the line above, which has already set `Best` for a text with a plus sign.
  if (stay.starts_with('+')) phase.wayOn = Advancement::Close;
  // `atoi` ignores a percent sign at the end and accepts the plus sign; "winners" gives 0.
  phase.stay = std::atoi(stay.c_str());
  phase.isPercent = stay.ends_with('%');
  return phase;
}

// "4-10" stands for the places 4 to 10. Without a dash the same text is read twice, so "3" gives 3
// as both first and last place.
Prize ReadPrize(const pugi::xml_node& node) {
  const std::string places = node.attribute("places").as_string("1");
  const auto dash = places.find('-');
  return {.first = std::atoi(places.c_str()),
          .last = std::atoi(places.c_str() + (dash == places.npos ? 0 : dash + 1)),
          .group = node.attribute("group").value(),
          .type = node.attribute("type").value(),
          .code = node.attribute("code").value(),
          .quantity = node.attribute("quantity").as_llong(1)};
}

// Turns each purse into one prize per place, by a table in the same file.
void DividePurse(pugi::xml_node plan, const pugi::xml_node& file) {
  for (const auto purse : plan.children("purse")) {
    // If no table has this id, the node is null and its text empty, so the purse yields no prizes.
    const auto table = file.find_child_by_attribute("shares", "id", purse.attribute("shares").value());
    std::istringstream shares(table.child_value());
    int place = 0;
    for (double share = 0; shares >> share;) {
      auto prize = plan.insert_child_before("prize", purse);
      Set(prize, "places", std::to_string(++place));
      Set(prize, "group", purse.attribute("group").value());
      Set(prize, "type", purse.attribute("type").as_string("AddCredits"));
      // Each share is rounded by itself, so the prizes needn't add up to the purse. By default
      // halves go to the even number: 0.25 of 10 is 2.5 and becomes 2.
      Set(prize, "quantity", static_cast<long long>(std::nearbyint(share * purse.attribute("quantity").as_double())));
    }
  }
}

// Returns a null node if the plan is gone. Its attributes read as empty and it has no children, so
// the callers then do nothing.
pugi::xml_node PlanOf(const World& world, const Contest& contest) {
  return world.plans.first_child().find_child_by_attribute("id", contest.plan.c_str());
}

// Plan, id and times are filled in before the contest joins the list, because other code finds
// contests by them.
void Announce(World& world, const pugi::xml_node& plan, std::int64_t begins, int number) {
  const auto contest = ReadPlan(plan, begins, number);
  contest->plan = plan.attribute("id").value();
  contest->id = IdOf(contest->plan, number);
  FillTimes(contest->record.first_child(), begins);
  world.contests.push_back(contest);
}

std::int64_t LengthOf(const pugi::xml_node& plan) {
  std::int64_t length = 0;
  for (const auto phase : plan.children("phase")) length += ReadSpan(phase.attribute("lasts").value());
  return length;
}

// Creates the earliest contest that wouldn't be deleted yet. AdvanceContests then catches up.
void AnnounceFirst(World& world, const pugi::xml_node& plan) {
  const std::int64_t first = ReadBeginning(plan.attribute("begins").value(), world);
  const std::int64_t every = ReadSpan(plan.attribute("every").value());
  // A contest that began longer ago than this would be over and past its time of keeping. The
  // default of 30 days has to match the one in `ReadPlan`.
  const std::int64_t remembered = LengthOf(plan) + ReadSpan(plan.attribute("kept").as_string("30d"));
  const std::int64_t oldest = UtcMilliseconds() - remembered;
  if (every > 0) {
    // Rounds up to the first beginning that isn't before `oldest`. Division cuts towards zero, so
    // only a positive distance needs the extra 1. With a contest every 7 days, 10 days after
    // `first` gives 1 + 1 = 2, day 14; 10 days before it gives -1, day -7.
    const auto number = (oldest - first) / every + (oldest > first ? 1 : 0);
    Announce(world, plan, first + number * every, static_cast<int>(number));
  } else if (first > oldest) {
    Announce(world, plan, first, 0);
  }
}

}  // namespace

// Leaves `plan` and `id` to the caller; `Announce` sets them.
std::shared_ptr<Contest> ReadPlan(const pugi::xml_node& plan, std::int64_t begins, int number) {
  const auto contest = std::make_shared<Contest>();
  contest->kind = plan.attribute("kind").value();
  contest->name = plan.attribute("name").value();
  contest->number = number;
  contest->begins = begins;
  contest->kept = ReadSpan(plan.attribute("kept").as_string("30d"));
  contest->places = plan.attribute("places").as_int();
  contest->bots = plan.attribute("company").as_int();
  for (const auto phase : plan.children("phase")) contest->phases.push_back(ReadPhase(phase));
  for (const auto prize : plan.children("prize")) contest->prizes.push_back(ReadPrize(prize));
  // The attribute is the short form for a fee with an empty group; `fee` elements can name a group
  // for each amount.
  if (const auto fee = plan.attribute("fee")) {
    contest->fees.push_back({"", fee.as_int(), plan.attribute("feeType").as_string("Credits")});
  }
  for (const auto fee : plan.children("fee")) {
    contest->fees.push_back(
        {fee.attribute("group").value(), fee.attribute("amount").as_int(), fee.attribute("type").as_string("Credits")});
  }
  contest->record.append_copy(plan.child("record"));
  return contest;
}

// The contest must be on, since its current phase is compared by name.
void PostSampleResults(World& world, const Contest& contest) {
  const auto plan = PlanOf(world, contest);
  for (const auto result : plan.children("result")) {
    const Player* player = world.FindByName(result.attribute("player").value());
    const std::string phase = result.attribute("phase").as_string(contest.phases.front().name.c_str());
    // A result without a `number` belongs to contest 0, so repetitions of the plan don't get it
    // again.
    if (!player || result.attribute("number").as_int() != contest.number || phase != contest.Now()->name) continue;
    // Entry comes first, as a result needs an entrant. Its outcome is ignored, so a player who got
    // in during an earlier phase can still post below.
    AddEntrant(world, contest.id, player->userId, result.attribute("group").value());
    if (const auto score = result.attribute("score")) {
      PostResult(world, contest.id, player->userId, score.as_llong(), result.attribute("card").value());
    }
    if (result.attribute("gaveUp").as_bool()) GiveUpContest(world, contest.id, player->userId);
  }
}

void BeginSchedule(World& world) {
  // The root element marks the schedule as loaded, even if it holds no plans.
  if (world.plans.first_child()) return;
  // A beginning that is already set stays, because the relative times in the plans count from it.
  if (!world.began) world.began = UtcMilliseconds();
  auto root = world.plans.append_child("contests");
  for (const auto& file : XmlFilesIn(world.data / "server/contests")) {
    const pugi::xml_document document = ReadXmlFile(file);
    for (const auto plan : document.document_element().children("contest")) {
      // The purse is divided while the file's document is still loaded, since the table of shares
      // isn't copied along with the plan.
      DividePurse(root.append_copy(plan), document.document_element());
    }
  }
  for (const auto plan : root.children()) {
    const std::string id = plan.attribute("id").value();
    const auto isOfPlan = [&](const auto& contest) { return contest->plan == id; };
    // Plans without `begins` are only stored. A plan with any contest left is skipped, as its
    // series goes on by `AnnounceNext`.
    if (plan.attribute("begins") && std::ranges::none_of(world.contests, isOfPlan)) AnnounceFirst(world, plan);
  }
}

void AnnounceNext(World& world, const Contest& contest) {
  const auto plan = PlanOf(world, contest);
  const std::int64_t every = ReadSpan(plan.attribute("every").value());
  // Counts from the planned beginning and not from now, so a series keeps its rhythm even when it
  // is processed late.
  if (every > 0) Announce(world, plan, contest.begins + every, contest.number + 1);
}

}  // namespace localserver
