#include "contests/ContestFile.h"

#include "common/Members.h"
#include "contests/Bots.h"
#include "world/World.h"

namespace localserver {

static void Members(auto& visit, Phase& phase) {
  visit("name", phase.name), visit("lasts", phase.lasts), visit("enter", phase.takesEntrants);
  visit("play", phase.takesResults), visit("full", phase.endsWhenFull), visit("second", phase.isSecondChance);
  visit("goesOn", phase.goesOn);
  visit("wayOn", phase.wayOn), visit("stay", phase.stay), visit("percent", phase.isPercent);
}
static void Members(auto& visit, Result& result) {
  visit("begun", result.begun), visit("count", result.count);
  visit("score", result.score), visit("card", result.card), visit("time", result.time);
}
static void Members(auto& visit, Entrant& entrant) {
  visit("id", entrant.id), visit("group", entrant.group), visit("seat", entrant.seat);
  visit("since", entrant.since), visit("outAfter", entrant.outAfter);
}
static void Members(auto& visit, Prize& prize) {
  visit("first", prize.first), visit("last", prize.last), visit("group", prize.group);
  visit("type", prize.type), visit("code", prize.code), visit("quantity", prize.quantity);
}
static void Members(auto& visit, Fee& fee) {
  visit("group", fee.group), visit("amount", fee.amount), visit("balance", fee.balance);
}
static void Members(auto& visit, Contest& contest) {
  visit("id", contest.id), visit("kind", contest.kind), visit("plan", contest.plan), visit("name", contest.name);
  visit("number", contest.number), visit("begins", contest.begins), visit("kept", contest.kept);
  visit("places", contest.places), visit("company", contest.bots), visit("companyUntil", contest.botsPlayedUntil);
}

namespace {

template <class Record>
void ReadAll(pugi::xml_node node, const char* name, std::vector<Record>& records) {
  for (const auto child : node.children(name)) records.push_back(ReadMembers<Record>(child));
}

}  // namespace

void WriteContest(const Contest& contest, pugi::xml_node node) {
  WriteMembers(contest, node);
  for (const Phase& phase : contest.phases) WriteMembers(phase, node.append_child("phase"));
  for (const std::int64_t start : contest.starts) Set(node.append_child("start"), "time", start);
  for (const Fee& fee : contest.fees) WriteMembers(fee, node.append_child("fee"));
  for (const Prize& prize : contest.prizes) WriteMembers(prize, node.append_child("prize"));
  for (const Entrant& entrant : contest.entrants) {
    auto entry = WriteMembers(entrant, node.append_child("entrant"));
    for (const Result& result : entrant.results) {
      auto written = entry.append_child("result");
      if (result.begun || result.count) WriteMembers(result, written);
    }
  }
  node.append_copy(contest.record.ToWrite());
}

void ReadContest(World& world, const pugi::xml_node& node) {
  const auto contest = std::make_shared<Contest>(ReadMembers<Contest>(node));
  ReadAll(node, "phase", contest->phases);
  ReadAll(node, "fee", contest->fees);
  ReadAll(node, "prize", contest->prizes);
  for (const auto start : node.children("start")) contest->starts.push_back(start.attribute("time").as_llong());
  contest->phase = static_cast<int>(contest->starts.size()) - 1;
  for (const auto child : node.children("entrant")) {
    ReadAll(child, "result", contest->entrants.emplace_back(ReadMembers<Entrant>(child)).results);
  }
  contest->record.append_copy(node.child("record"));
  contest->ahead = PlanBots(world, *contest);
  world.contests.push_back(contest);
}

}  // namespace localserver
