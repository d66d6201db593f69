/*
 * Serves page requests in an endless loop, one at a time, and reports progress through `onUpdate`.
 * The `LoadPage` overloads put requests into `nextRequests`, `TakeNext` moves the latest into
 * `currentAction`, and `Take` stores the reply in `current`. Steps count from `current`, so
 * `PageToCome` has to add up what is running and what is waiting to tell the page in advance.
 */
#include "tournaments/boards/paged/PagedLeaderboardCommand.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "engine/object/Waits.h"
#include "net/api/tournaments/GetTournamentPagedLeaderboardPlayerPageRequest.h"
#include "net/api/tournaments/GetTournamentPagedLeaderboardRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"

Ref<PagedLeaderboardCommand> PagedLeaderboardCommand::Create(BaseCommand* parent, const std::string& tournamentId,
                                                             std::optional<Tier> tier, OnUpdate onUpdate) {
  const auto command = TypedBaseCommand::Create(parent);
  command->tournamentId = tournamentId;
  command->tier = tier;
  command->onUpdate = std::move(onUpdate);
  return command;
}

// `leaderboardPageLoadRate` is in pages per millisecond.
static double SecondsBetweenLoads() {
  // In seconds. A rate of 0.0005 pages per millisecond gives 1 / 0.0005 / 1000 = 2 seconds. A rate
  // of zero or less can't be divided by and gives the usual pause.
  constexpr double usual = 2, longest = 60;
  const double rate = MobileConfigRepository::Vars().settings.leaderboardPageLoadRate;
  return rate > 0 ? std::min(1 / rate / 1000, longest) : usual;
}

Routine PagedLeaderboardCommand::RunInternal() {
  LoadPage(0);
  for (;;) {
    co_await Until([this] { return !nextRequests.empty(); });
    const RealSeconds rest(SecondsBetweenLoads());
    currentAction = TakeNext();
    UpdateLoadPage();
    const auto reply = co_await Request(*currentAction);
    // Cleared before the reply is used. Otherwise `PageToCome` would count this step again on top
    // of the new page, and a player's request would block the retry below.
    currentAction.reset();
    if (reply) {
      Take(*reply);
    } else {
      // A failure also drops what was requested meanwhile, so the report below returns the
      // receiver to the last loaded page.
      nextRequests.clear();
      if (!current.rows) LoadPage(0);  // no page has been loaded yet, so try again
    }
    // With another request waiting, its own loading state stays visible instead of a page that is
    // about to be replaced.
    if (nextRequests.empty()) onUpdate(current, false);
    co_await rest;
  }
}

// ---- Requested pages
void PagedLeaderboardCommand::LoadPage(int offset) {
  const auto isForPlayer = [](const Action& action) { return !action.IsStep(); };
  // Steps are ignored while a player's page is waiting or loading, since that page will replace
  // the one they count from.
  if (std::ranges::any_of(nextRequests, isForPlayer) || (currentAction && isForPlayer(*currentAction))) return;
  // Steps share one entry: two calls for the next page leave a single action with offset 2.
  if (nextRequests.empty()) nextRequests.emplace_back();
  nextRequests.back().offset += offset;
  UpdateLoadPage();
}
void PagedLeaderboardCommand::LoadPage(const std::string& userId) {
  nextRequests.push_back({.userId = userId});
  UpdateLoadPage();
}

// A player's page replaces the steps requested before it.
PagedLeaderboardCommand::Action PagedLeaderboardCommand::TakeNext() {
  // The queue must not be empty here; `RunInternal` waits for that.
  const Action last = nextRequests.back();
  nextRequests.clear();
  return last;
}

int PagedLeaderboardCommand::PageAfter(int offset) const {
  // Stays within the known pages: from index 3 of 5 pages, an offset of 4 gives 4. Before the
  // first reply `pageCount` is 0 and the result is 0.
  return std::clamp(current.pageIndex + offset, 0, std::max(current.pageCount - 1, 0));
}

int PagedLeaderboardCommand::PageToCome() const {
  int offset = 0;
  // From index 1, a running step of 1 and a waiting step of 2 lead to index 4, if there are that
  // many pages. A player's page is taken from the last reply and can be negative.
  for (const auto& action : {currentAction, nextRequests.empty() ? std::nullopt : std::optional(nextRequests.back())}) {
    if (action && !action->IsStep()) return current.myPageIndex;
    if (action) offset += action->offset;
  }
  return PageAfter(offset);
}

// Reports which page is being loaded.
void PagedLeaderboardCommand::UpdateLoadPage() {
  PagedLeaderboardPage page = current;
  page.pageIndex = PageToCome();
  // Only the copy loses its rows; `current` keeps them in case the request fails.
  page.rows.reset();
  onUpdate(page, page.pageIndex == current.pageIndex);
}

// ---- Requests
// Silent, since the board itself shows that it is loading.
RoutineOf<std::optional<PagedLeaderboard>> PagedLeaderboardCommand::Request(Action action) {
  if (action.IsStep()) {
    const auto request = New<GetTournamentPagedLeaderboardRequest>(tournamentId, PageAfter(action.offset),
                                                                   tier ? std::string(NameOf(*tier)) : "");
    if (co_await Send(this, request, inSilence)) co_return request->response->leaderboard;
  } else {
    const auto request = New<GetTournamentPagedLeaderboardPlayerPageRequest>(tournamentId, action.userId);
    if (co_await Send(this, request, inSilence)) co_return request->response->leaderboard;
  }
  co_return std::nullopt;
}

void PagedLeaderboardCommand::Take(const PagedLeaderboard& reply) {
  const int size = std::max(reply.pageSize, 1);
  current.pageIndex = reply.pageNumber;
  current.pageSize = size;
  current.totalSize = reply.totalSize;
  // Rounds up: 101 entries at 50 a page give 100 / 50 + 1 = 3 pages, and 100 entries give 2. An
  // empty ranking still has one page. The minimum `size` of 1 prevents a division by zero.
  current.pageCount = std::max((reply.totalSize - 1) / size + 1, 1);
  current.myEntry = reply.user;
  // `pos` counts from zero, so position 50 at 50 a page is on the page with index 1.
  current.myPageIndex = reply.user ? reply.user->pos / size : -1;
  current.rows = reply.leaderboard;
}
