/*
 * Pairs a player's current standing in a shootout with the results of the rounds, each of which
 * holds its score per hole. One round and cycle can occur in several results, so go through
 * FindResult rather than taking the first match.
 */
#pragma once
#include "engine/data/XmlFields.h"

struct ShootoutPlayerResults {
  struct PlayerState {
    NESTED_ENUM(Status, NotJoined, PendingStart, PendingNextRound, Active, PendingRoundComplete, RetryAvailable,
                Disqualified, Complete, Count)

    Status status = Status::NotJoined;
    std::string courseSearch, courseName, sectionId;
    std::int32_t holesToPlayCount = 0, holesPlayedCount = 0, roundNumber = 0, roundCycle = 0;
    std::string blocksAvailable;  // hole numbers, separated by commas

    std::string ShootoutBlock() const;  // `blocksAvailable`, one character per hole: "19AI"
    // HasPosted and CanPlay never hold together, and both are false for the remaining states, such
    // as RetryAvailable, so one is not the negation of the other.
    bool HasPosted() const { return status == Status::PendingNextRound || status == Status::PendingRoundComplete; }
    bool CanPlay() const { return status == Status::PendingStart || status == Status::Active; }
    void Fields(XmlFields& f);
  };
  struct Score {
    std::string courseCode;
    std::int32_t holeNumber = 0, courseHoleNumber = 0, par = 0, parScore = 0, score = 0;

    std::string HoleId() const;  // "LARK_H07"
    void Fields(XmlFields& f);
  };
  struct Result {
    std::int32_t roundNumber = 0, roundCycle = 0, rank = 0, holesPlayed = 0, totalScore = 0, totalParScore = 0;
    bool qualified = false;
    std::vector<Score> scores;
    void Fields(XmlFields& f);
  };

  PlayerState playerState;
  std::vector<Result> results;

  // Returns the attempt with the most holes played.
  const Result* FindResult(std::int32_t roundNumber, std::int32_t roundCycle) const;
  void Fields(XmlFields& f);
};
