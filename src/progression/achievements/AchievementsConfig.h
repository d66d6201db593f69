#pragma once
#include "core/terms/Tier.h"
#include "engine/object/ProcessWide.h"
#include "social/inbox/ItemInboxRecords.h"

struct AchievementProgress;
struct Player;

// The long-running targets of a player, each with levels that bring rewards.
struct AchievementsConfig {
  static constexpr const char* XmlName = "achievements";

  struct Reward : ItemInboxAttachment {
    void Fields(XmlFields& f);
  };
  struct Level {
    std::int32_t id = 0, progress = 0;  // `progress`: the value to reach
    std::vector<Reward> rewards;
    void Fields(XmlFields& f);
  };

  // Triggers that count towards an achievement
  struct Triggers {
    virtual ~Triggers() = default;
    virtual void Fields(XmlFields& f) = 0;
  };
  struct CourseTrigger : Triggers {
    std::string course;
    void Fields(XmlFields& f) override { f.Attribute("Course", course); }
  };
  struct TotalScoreUpdate final : CourseTrigger {};
  struct RoundScorePosted final : CourseTrigger {};
  struct RoundCompleteTrigger final : Triggers {
    std::string coinRoomEntryFee;
    void Fields(XmlFields& f) override { f.Attribute("CoinRoom", coinRoomEntryFee); }
  };

  struct Achievement {
    NESTED_ENUM(Category, All, General, Tournaments, Apparel, HeadToHead, Events, Courses)

    std::string id, name, description, tracking, precision;
    Tier minTier = Tier::Hack;
    std::int32_t minLevel = 0;
    Category category = Category::All;
    std::vector<Level> levels;
    std::vector<std::shared_ptr<Triggers>> triggers;
    void Fields(XmlFields& f);

    bool IsLowerBetter() const { return tracking == "Min"; }
    bool RestrictedByLevelOrTier(const Player& player) const;
    // `progress` is null if the player hasn't begun the achievement.
    const Level* CurrentLevel(const AchievementProgress* progress) const;  // null if all levels are redeemed
    std::int64_t CurrentValue(const AchievementProgress* progress) const;
    bool IsReadyToRedeem(const AchievementProgress* progress) const;

    bool NeedsGame() const;        // its button starts a round at once
    std::string CourseId() const;  // of the last trigger that has one
    std::string CoinRoomEntryFee() const;
  };

  std::vector<Achievement> achievementDefs;
  void Fields(XmlFields& f) { f.List(nullptr, "achievement", achievementDefs); }

  static ProcessWide<std::optional<AchievementsConfig>> instance;  // empty until the screen has loaded the file
};
inline ProcessWide<std::optional<AchievementsConfig>> AchievementsConfig::instance;
