#pragma once
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/Tier.h"
#include "tournaments/PagedLeaderboard.h"

// A page of a ranking that is too long to be sent at once.
struct PagedLeaderboardPage {
  int pageIndex = 0, pageCount = 0, pageSize = 0, totalSize = 0;  // pageSize 0: nothing is known yet
  int myPageIndex = -1;                                           // page with the player's row; negative: none
  std::optional<PagedLeaderboardData> myEntry;
  std::optional<std::vector<PagedLeaderboardData>> rows;  // absent while loading
};

// Loads the pages that the player requests, one at a time and at a limited rate. Steps requested in between are added
// up. `onUpdate` is called when a page is requested and again when it has been loaded.
class PagedLeaderboardCommand final : public TypedBaseCommand<PagedLeaderboardCommand> {
 public:
  using OnUpdate = std::function<void(const PagedLeaderboardPage& page, bool refreshing)>;

  // Without a tier it is the ranking that the player has entered.
  static Ref<PagedLeaderboardCommand> Create(BaseCommand* parent, const std::string& tournamentId,
                                             std::optional<Tier> tier, OnUpdate onUpdate);

  void LoadNextPage() { LoadPage(1); }
  void LoadPreviousPage() { LoadPage(-1); }
  void Refresh() { LoadPage(0); }
  void LoadPage(const std::string& userId);  // the page with this player

 private:
  // A step from the page that is shown, or the page of a player.
  struct Action {
    int offset = 0;
    std::string userId;
    bool IsStep() const { return userId.empty(); }
  };

  Routine RunInternal() override;
  void LoadPage(int offset);
  int PageAfter(int offset) const;
  int PageToCome() const;
  void UpdateLoadPage();
  Action TakeNext();
  RoutineOf<std::optional<PagedLeaderboard>> Request(Action action);
  void Take(const PagedLeaderboard& reply);

  std::string tournamentId;
  std::optional<Tier> tier;
  OnUpdate onUpdate;
  PagedLeaderboardPage current;  // the last that was loaded
  std::deque<Action> nextRequests;
  std::optional<Action> currentAction;
};
