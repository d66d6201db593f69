#pragma once
#include "engine/data/XmlFields.h"
#include "social/inbox/ItemInboxRecords.h"

// The row of a club on a leaderboard.
struct CCLeaderboardData {
  std::int32_t rank = 0, level = 0, csId = 0, score = 0;
  std::string name;
  std::vector<ItemInboxMessageAttachment> rewards;
  void Fields(XmlFields& f);
};

// A club's standing in a contest.
struct ClubEventScore {
  std::int32_t position = 0, level = 0, score = 0;
  std::string countryClubLogoImageUrl, countryClubName;
  void Fields(XmlFields& f);
};

struct CCLeaderboardPage {
  std::int32_t index = 0;
  std::vector<CCLeaderboardData> leaderboard;
  void Fields(XmlFields& f);
};

struct CountryClubLeaderboard {
  std::int32_t pageCount = 0;
  std::vector<CCLeaderboardPage> pages;
  void Fields(XmlFields& f);
};

struct CCOverviewEntry {
  std::int32_t rank = 0, score = 0;
  std::string name;
  void Fields(XmlFields& f);
};

// The first rows of a leaderboard and the player's own.
struct CCOverviewData {
  std::optional<CCOverviewEntry> myData;
  std::vector<CCOverviewEntry> leaderboard;
  void Fields(XmlFields& f);
};
