/*
 * Lets clubs hold tournaments: it reports a club's limits, lists the courses, and turns the form
 * into a contest. ClubTournamentForm checks the fields against prepared documents and builds a
 * plan with two sides, the phases that run the contest and a record that describes it to players.
 * CreateClubTournament first lets the form build that plan, then tests limits, rights and credits,
 * and changes the club only when nothing can be refused any more. The running tournaments are
 * counted afresh from the contests' records each time, so no counter has to be kept in step.
 */
#include <algorithm>
#include <chrono>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "contests/Contests.h"
#include "store/Clubs.h"
#include "world/ClubPurse.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/Purse.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr const char* kFolder = "store/tournament/countryclub/";  // options of the tournament form

// value() throws if there is no such document, so callers can use the result without a test.
pugi::xml_document Offered(const StoreCall& call, const char* file) {
  return LoadPrepared(call.world, nullptr, std::string(kFolder) + file).value();
}

// ---- Number of tournaments
struct TournamentCount {
  // Free and paid go by the entry fee alone; a tournament with a purse but no fee is a free one.
  int free = 0, maxFree = 0, paid = 0, maxPaid = 0;
};

// The limits come from the entry for the club's level, with 1 for a club that has none. A level
// without an entry gives 0 for both limits, and so no tournaments at all.
TournamentCount CountTournaments(const World& world, const pugi::xml_node& club) {
  const auto& levels = Definitions(world.data / "media/ccxp.xml");
  const auto level =
      levels.first_child().child("levels").find_child_by_attribute("id", club.attribute("level").as_string("1"));
  TournamentCount count{.maxFree = level.attribute("freeTournaments").as_int(),
                        .maxPaid = level.attribute("paidTournaments").as_int()};
  for (const Contest* tournament : Tournaments(world)) {
    const auto record = RecordOf(*tournament);
    // A tournament that is still to come and has a plan isn't counted, so a series doesn't use up
    // a second place for its next round of play.
    const bool isNextOfSeries = tournament->IsComing() && !tournament->plan.empty();
    const bool isOwn = record.child_value("club") == std::string(club.attribute("id").value());
    if (!isOwn || isNextOfSeries || tournament->IsOver()) continue;
    // The condition picks the counter, and the increment then applies to the one picked.
    ++(record.child("EntryFee").text().as_int() ? count.paid : count.free);
  }
  return count;
}

// ---- Form fields
StoreError InvalidSetting(const std::string& why) { return {"CountryClub_SettingInvalid", why}; }

// Empty text passes and counts as 0, so optional fields need no test of their own. Signs and
// decimal points are refused, and seven digits, at most 9999999, always fit an int.
int AmountIn(const StoreCall& call, const std::string& field) {
  const std::string text = call.Field(field);
  const bool isAmount = text.size() <= 7 && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
  if (!isAmount) throw InvalidSetting(field + " is no amount");
  return std::atoi(text.c_str());
}

// One of the values that the form offers, up to the level of the club.
std::string ChoiceIn(const StoreCall& call, const std::string& field, const pugi::xml_node& options, int level) {
  const std::string value = call.Field(field);
  for (const auto option : options.children()) {
    // An option above the club's level is treated like one that doesn't exist: a club of level 3
    // can't choose an option of level 5. An option without a level reads as 0 and is open to all.
    if (option.child_value("Value") == value && option.child("Level").text().as_int() <= level) return value;
  }
  throw InvalidSetting(field + " isn't offered: " + value);
}

// A real course for that kind of game, or one of the club's own.
pugi::xml_node CourseIn(const StoreCall& call, const std::string& field, const pugi::xml_document& offered,
                        const pugi::xml_node& club) {
  const std::string code = call.Field(field), type = call.Field("gameType");
  const auto isIt = [&](const pugi::xml_node& course) {
    return course.child_value("Code") == code && course.child_value("CourseType") == type;
  };
  // Prepared courses come first, so a club's course with the same code and type can't take the
  // place of one. The node returned still belongs to its document, which has to outlive it.
  const auto real = offered.first_child().find_child(isIt);
  const auto course = real ? real : club.find_child(isIt);
  if (!course) throw StoreError{"CCTourney_CourseTypeInvalid", "This can't be played there: " + code};
  return course;
}

// Turns a cut into the short text for a phase's "stay": 5 shots behind the leader become "+5", a
// type that starts with "TopPercent" turns 50 into "50%", and other types turn 20 into "20". An
// empty text means that there is no cut.
std::string StayIn(const StoreCall& call, const std::string& prefix) {
  const std::string type = call.Field(prefix + "CutlineType");
  if (type.empty() || type == "None") return "";
  const int value = AmountIn(call, prefix + "CutlineValue");
  // Stands before the test for 0, because "+0" is a useful cut: it keeps those who are level with
  // the leader.
  if (type == "WithinShotsOfLeader") return "+" + std::to_string(value);
  if (!value) return "";  // a cut to 0 would remove all players
  return std::to_string(value) + (type.starts_with("TopPercent") ? "%" : "");
}

std::string MinutesIn(const StoreCall& call, const std::string& field) {
  constexpr int kLongest = 31 * 24 * 60;
  const int minutes = AmountIn(call, field);
  // The upper limit is 31 days, or 44640 minutes. An empty field counts as 0 and is refused here,
  // so every phase has a length.
  if (minutes < 1 || minutes > kLongest) throw InvalidSetting(field + " is too short or too long");
  return std::to_string(minutes) + "m";
}

// Results can be posted in every phase.
pugi::xml_node AddPhase(pugi::xml_node plan, const std::string& name, const std::string& lasts) {
  // The node is returned so that callers can add what sets their phase apart, such as "enter" or
  // "stay".
  auto phase = plan.append_child("phase");
  Set(phase, "name", name);
  Set(phase, "lasts", lasts);
  Set(phase, "play", true);
  return phase;
}

// ---- Creating a tournament
class ClubTournamentForm {
 public:
  // Fee and purse are read here already, so a malformed amount throws before Plan is called.
  ClubTournamentForm(StoreCall& call, const pugi::xml_node& club)
      : call(call),
        club(club),
        settings(Offered(call, "settings")),
        courses(Offered(call, "courses")),
        isBracket(call.Field("isBracket") == "1"),
        isStrokePlay(call.Field("gameType") == "StrokePlay"),
        fee(AmountIn(call, "entryFee")),
        purse(AmountIn(call, "purse")) {}

  // Throws what is wrong with the form, and changes nothing.
  pugi::xml_node Plan() {
    // The plan lives in the form's own document, so the form has to exist for as long as the plan
    // is used. Each call would append another contest, so one form makes one plan.
    auto plan = document.append_child("contest");
    Set(plan, "kind", "tournament");
    Set(plan, "name", call.Field("name"));
    Set(plan, "fee", fee);
    Set(plan, "company", isBracket ? kBracketPlaces : kMostBots);
    if (isBracket) {
      Set(plan, "places", kBracketPlaces);
      // Brackets fill up in a phase of their own before the first round. It lasts as long as each
      // round does, since AddRound reads the same field for them.
      auto entry = AddPhase(plan, "entry", MinutesIn(call, "globalDuration"));
      Set(entry, "enter", true);
      Set(entry, "full", "ends");
    }
    const int rounds = AmountIn(call, "numberOfRounds");
    if (rounds < 1 || rounds > 4) throw InvalidSetting("a tournament has up to four rounds");
    auto record = plan.append_child("record").append_child("CountryClubTournamentData");
    DescribeTournament(record);
    auto described = record.append_child("Rounds");
    // Each round is written twice: as a description in the record, and as a phase of the plan.
    for (int number = 1; number <= rounds; ++number) AddRound(plan, described.append_child("Round"), number, rounds);
    return plan;
  }

  // Means something only after Plan, because the courses are looked up there.
  bool UsesOwnCourse() const { return usesOwnCourse; }
  int Fee() const { return fee; }
  int Purse() const { return purse; }

 private:
  // If half the players go on after each round, 16 places shrink to 8, 4, 2 and 1. That takes four
  // rounds, the most that Plan accepts.
  static constexpr int kBracketPlaces = 16, kMostBots = 12;

  pugi::xml_node Options(const char* name) const { return settings.first_child().child(name); }
  std::string Choice(const std::string& field, const char* options) const {
    return ChoiceIn(call, field, Options(options), club.attribute("level").as_int(1));
  }

  void DescribeTournament(pugi::xml_node record) const {
    // CountTournaments later finds the club's tournaments by the "club" entry, so it has to be the
    // club's id.
    const std::pair<const char*, std::string> values[] = {
        {"club", club.attribute("id").value()},
        {"Description", call.Field("description")},
        {"Type", call.Field("gameType")},
        {"TourneyGroup", "CountryClub"},
        {"CreatorCsUserId", std::to_string(call.player->csUserId)},
        {"CreatorUsername", call.player->username},
        {"PayoutType", isBracket ? "Bracket" : "Leaderboard"},
        {"ApplyApparelBonus", call.Field("useApparelBonus") == "1" ? "true" : "false"},
        {"tiers", call.Field("tierCodes")}};
    for (const auto& [name, value] : values) AddText(record, name, value);
    // Without any money there is nothing to pay out, so the payout rule isn't even checked. A fee
    // alone is enough to need one, with a purse of 0.
    if (fee + purse > 0) {
      AddText(record, "purse", std::to_string(purse));
      AddText(record, "payoutRule", Choice("payoutRule", "PayoutRuleOptions"));
    }
    // The first two letters of an asset's code tell its kind.
    for (const char* asset : {"teeMarker", "flagImage"}) {
      // A code of two letters or fewer has nothing left after its kind and is omitted; "ab07" is
      // written as "07".
      if (const std::string code = call.Field(asset); code.size() > 2) AddText(record, asset, code.substr(2));
    }
  }

  void AddRound(pugi::xml_node plan, pugi::xml_node round, int number, int rounds) {
    // The form numbers its fields by round, so the second round's course is in "r2_CourseCode".
    const std::string prefix = "r" + std::to_string(number) + "_";
    const auto source = CourseIn(call, prefix + "CourseCode", courses, club);
    // One round on such a course marks the whole tournament, and later rounds can't clear the
    // mark.
    usesOwnCourse |= source.child("IsVirtual").text().as_bool();
    auto course = round.append_child("Course");
    AddText(course, "ID", source.child_value("Code"));
    AddText(course, "UserFriendlyName", source.child_value("Name"));
    for (const char* name : {"Code", "Name", "CourseType", "HasFront9", "HasBack9"}) {
      AddText(course, name, source.child_value(name));
    }
    const std::string mode = isStrokePlay ? Choice(prefix + "CourseMode", "CourseModeOptions") : "Full";
    // Only "Front" can do without the back nine. Other game types always get "Full" and aren't
    // held to this test.
    const bool hasThem = mode == "Front" || source.child("HasBack9").text().as_bool();
    if (isStrokePlay && !hasThem) throw StoreError{"CCTourney_CourseTypeInvalid", "The course has nine holes."};
    AddText(round, "CourseMode", mode);
    AddText(round, "PlayType", isBracket ? "Single" : Choice(prefix + "PlayType", "PlayTypeOptions"));
    AddText(round, "GreenSpeed", Choice(prefix + "GreenSpeed", "GreenSpeedOptions"));
    AddText(round, "WindSpeed", Choice(prefix + "WindSpeed", "WindSpeedOptions"));
    const std::string pin = call.Field(prefix + "PinCode");
    AddText(round, "HoleLocation", pin.empty() ? "Medium" : pin);
    if (isStrokePlay) AddText(round, "TeeCode", Choice(prefix + "TeeCode", "TeeCodeOptions"));
    // An empty field or 0 means play without a shot clock, and the record then has no entry for
    // it.
    if (const int seconds = AmountIn(call, prefix + "ShotClock")) {
      AddText(round, "ShotClockSeconds", std::to_string(seconds));
    }
    if (call.Field(prefix + "customClubs") == "1") {
      AddText(round, "CustomClubSetPublishedId", settings.first_child().child_value("CustomClubSetID"));
    }

    const bool isLast = number == rounds;
    // The last round needs no cut, since no round follows, but a bracket names its winners there
    // too.
    const std::string stay = isBracket ? "winners" : isLast ? "" : StayIn(call, prefix);
    // Follows the result of StayIn, not the form, so players are shown a cut only if the phase
    // really makes one.
    if (!isBracket && !stay.empty()) {
      auto cut = round.append_child("Cutline");
      AddText(cut, "Type", call.Field(prefix + "CutlineType"));
      AddText(cut, "Value", call.Field(prefix + "CutlineValue"));
    }
    auto phase = AddPhase(plan, "round " + std::to_string(number),
                          MinutesIn(call, isBracket ? "globalDuration" : prefix + "Duration"));
    // Only one phase admits players: the first round, or the entry phase if it is a bracket.
    if (number == 1) Set(phase, isBracket ? "goesOn" : "enter", true);  // entrants of a bracket may play at once
    if (!stay.empty()) Set(phase, "stay", stay);
  }

  StoreCall& call;
  const pugi::xml_node club;
  // Kept as members because the options and courses used for the plan are nodes inside these
  // documents.
  const pugi::xml_document settings, courses;
  const bool isBracket, isStrokePlay;
  const int fee, purse;
  bool usesOwnCourse = false;
  pugi::xml_document document;
};

// Tournaments that start at midnight use US Pacific time: UTC-7 from the second Sunday of March to the first Sunday of
// November, otherwise UTC-8.
std::int64_t NextMidnight() {
  using namespace std::chrono;
  using Moment = sys_time<milliseconds>;
  const auto offset = [](Moment utc) {
    const auto year = year_month_day(floor<days>(utc)).year();
    // Clocks change at 2:00 local time, which is 10:00 UTC while UTC-8 is still in force and 9:00
    // UTC while UTC-7 is.
    const Moment summer = sys_days(year / March / Sunday[2]) + 10h, winter = sys_days(year / November / Sunday[1]) + 9h;
    return utc >= summer && utc < winter ? -7h : -8h;
  };
  const Moment now{milliseconds(UtcMilliseconds())};
  // Shifts the moment to local clock time, so that cutting off the hours gives the local day. At
  // 06:30 UTC in July it is 23:30 there, and the next midnight is 07:00 UTC, half an hour away.
  const Moment there = floor<days>(now + offset(now)) + days(1);
  // The offset is determined again for the midnight itself, because the clocks may change before
  // it. At 01:00 on the Sunday in March the offset is still -8, but the following midnight is at
  // 07:00 UTC, not 08:00.
  return (there - offset(there - offset(now))).time_since_epoch().count();
}

}  // namespace

void GetClubTournamentSettings(StoreCall& call, Reply& reply) {
  const auto club = FindClub(call.world, call.Field("csClubId"));
  if (!club) throw StoreError{"CountryClub_SettingInvalid", "There is no such club."};
  const auto members = club.children("member");
  const auto count = CountTournaments(call.world, club);
  const std::pair<const char*, int> facts[] = {
      {"CourseBuilderCurrency", club.attribute("courseBuilders").as_int()},
      {"CurrentMemberCount", static_cast<int>(std::distance(members.begin(), members.end()))},
      {"ExperienceLevel", club.attribute("level").as_int(1)},
      {"FreeTourneys", count.free},
      {"MaxFreeTourneys", count.maxFree},
      {"PaidTourneys", count.paid},
      {"MaxPaidTourneys", count.maxPaid}};
  pugi::xml_document document;
  auto settings = document.append_child("CCTourneyClubSettings");
  for (const auto& [name, value] : facts) AddText(settings, name, std::to_string(value));
  // Left out unless asked for, as the form needs the assets only once but may ask for the counts
  // again.
  if (call.Field("includeAssets") == "1") settings.append_copy(Offered(call, "assets").first_child());
  reply.body = ToText(document);
}

void GetTournamentCourses(StoreCall& call, Reply& reply) {
  const bool isForBracket = call.Field("isBracket") == "1";
  const auto offered = Offered(call, "courses");
  // Needed even if no real courses are asked for, because the pins of the first one are given to
  // every course.
  const auto real = offered.first_child();
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCCCourse");
  const auto add = [&](const pugi::xml_node& course) {
    if (course.child_value("CourseType") != call.Field("gameType")) return;
    // A course is fit for brackets unless its attribute says otherwise.
    if (isForBracket && !course.attribute("brackets").as_bool(true)) return;
    // The changes below are made to the copy, so neither the prepared document nor the club's node
    // is touched.
    auto added = list.append_copy(course);
    added.set_name("CCCourse");
    added.remove_attribute("brackets");
    // All courses have the same pins. In older worlds, clubs' courses have untranslated names for them.
    added.remove_child("PinConfigOptions");
    added.append_copy(real.first_child().child("PinConfigOptions"));
  };
  if (Find(call.form, "includeReal", "1") == "1") {
    for (const auto course : real.children()) add(course);
  }
  if (call.Field("includeVirtual") == "1") {
    for (const auto course : ClubOf(call.world, *call.player).children("VirtualCourse")) add(course);
  }
  reply.body = ToText(document);
}

// Anything that can be refused comes before the first change, with the payment last, so a rejected
// form costs neither credits nor a course builder.
void CreateClubTournament(StoreCall& call, Reply&) {
  auto club = LedClub(call, "createTourney");
  ClubTournamentForm form(call, club);
  const auto plan = form.Plan();
  const auto count = CountTournaments(call.world, club);
  // Counts those already held, without the new one: with a limit of 2, the second is accepted and
  // the third refused.
  if (!form.Fee() && count.free >= count.maxFree) {
    throw StoreError{"CCTourney_MaxFreeTourneys", "The club holds all its free tournaments."};
  }
  if (form.Fee() && count.paid >= count.maxPaid) {
    throw StoreError{"CCTourney_MaxPaidTourneys", "The club holds all its tournaments with a fee."};
  }
  if (form.UsesOwnCourse() && !IsAllowed(club, *call.player, "publishCourses")) {
    throw StoreError{"CountryClub_AccessDenied", "The player's title doesn't allow it."};
  }
  // The bool counts as 1 or 0, so the tournament costs one builder at most, however many rounds
  // use such a course. A club with 0 builders gets -1 and is refused, but can still use real
  // courses.
  const int builders = club.attribute("courseBuilders").as_int() - form.UsesOwnCourse();
  if (builders < 0) throw StoreError{"CountryClub_SettingInvalid", "The club has no course builder left."};
  if (!Pay(*call.player, "Credits", form.Purse())) {
    throw StoreError{"CountryClub_InsufficientCredits", "The purse is larger than the balance."};
  }
  Set(club, "courseBuilders", builders);
  Contest& tournament =
      BeginContest(call.world, plan, "", call.Field("startAtMidnight") == "1" ? NextMidnight() : UtcMilliseconds());
  DividePurse(tournament);
}

}  // namespace localserver
