#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"
#include "events/shootouts/model/ShootoutsTimerEvent.h"

// A timed tournament of several rounds, entered by level.
struct ShootoutData {
  struct Round {
    static constexpr std::int32_t TOTAL_ROUNDS = 3;
    NESTED_ENUM(RoundState, Invalid = -1, Next, Started, Ended, Future, Count)

    std::int32_t number = 0;  // 1 to 3
    std::int32_t spanHours = 0, holeCount = 0, bucketSize = 0, cutoffRank = 0;
    float cutoffPercentage = 0;
    DateTime utcEnd;

    bool IsFirstRound() const { return number == 1; }
    bool IsFinalRound() const { return number == TOTAL_ROUNDS; }
    void Fields(XmlFields& f);
  };
  struct Section {
    std::string id, name, title;
    std::string tierMin;  // display name of the lowest admitted tier
    std::int32_t entryFee = 0;
    std::string entryFeeType;  // "Credits"; coins otherwise
    std::string riskPool;      // the room whose fee and winnings apply
    std::string prizeDistributionId;
    std::vector<Round> rounds;

    const Round* FindRound(std::int32_t number) const;
    std::int32_t GetLastRoundNumber() const;
    void Fields(XmlFields& f);
  };
  struct Phase {
    DateTime utcStart, utcEnd;
    std::int32_t roundNumber = 0, roundCycle = 0;
    void Fields(XmlFields& f);
  };

  NESTED_ENUM(ShootoutStatus, Invalid = -1, Open = 1, InProgress, RoundProcessing, Complete, Archived)

  std::string id, name;
  std::string theme;  // name of the bundle with the event's artwork
  ShootoutStatus status = ShootoutStatus::Invalid;
  std::int32_t currentRound = 0, currentCycle = 0;
  bool isJoinable = false;
  DateTime utcReference, utcEnd;
  std::vector<Section> sections;
  std::vector<Phase> phases;  // in chronological order

  const Round* FindRoundStaticData(std::int32_t number) const;  // every section has the same rounds
  const Section* FindSection(std::string_view sectionId) const;
  std::vector<ShootoutsTimerEvent> GetTimerEvents() const;  // phase by phase, then the end of the shootout
  void Fields(XmlFields& f);
};
