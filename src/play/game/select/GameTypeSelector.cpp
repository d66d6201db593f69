/*
 * Sets up one tile and stores what the choice of it means: game type, server id, holes or club
 * course. Tiles for a course's own games start from InitStrokePlay or InitSkillChallenge, those
 * for clubs from the Init overloads, which hide best round and trophy. Pictures arrive through
 * ImageLoader, registered under the tile, and Destroyed removes those registrations.
 */
#include "play/game/select/GameTypeSelector.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "engine/ui/TextureWidget.h"
#include "play/hud/stats/StrokePlayEntry.h"
#include "play/world/course/CourseSelectLogic.h"
#include "progression/awards/AwardDef.h"

// Defined here because TextureWidget is complete here, while the header only declares it.
GameTypeSelector::GameTypeSelector() = default;

// Null means that the type has no group of its own. A non-null result points into the course, and
// the optional behind it can still be empty.
static const std::optional<CourseConfig::HoleGroup>* FindHoleGroup(const CourseConfig::StrokePlay& groups,
                                                                   StrokePlayType holes) {
  switch (holes) {
    case StrokePlayType::Front9: return &groups.front9;
    case StrokePlayType::Back9: return &groups.back9;
    case StrokePlayType::Full18: return &groups.full18;
    case StrokePlayType::Random3: return &groups.random3;
    case StrokePlayType::Random1: return &groups.random1;
    default: return nullptr;
  }
}

// A tiered award counts from progress 1 upwards, a single one at exactly 1: progress 3 wins the
// first kind but not the second.
static bool IsWon(const AwardWrapper& award) {
  switch (award.awardType) {
    case AwardWrapper::AwardType::None:
    case AwardWrapper::AwardType::Trophy: return true;
    case AwardWrapper::AwardType::Tiered: return award.progress >= 1;
    case AwardWrapper::AwardType::Single: return award.progress == 1;
  }
  return false;
}

// The level is the index into the table, so the colours must stay in the order of AwardLevel. A
// level past the end gives black.
static Color ColorOf(AwardLevel level) {
  static constexpr std::uint32_t colors[] = {0x9AA7AD, 0xC47F3E, 0xD5DEE2, 0xF4B938, 0xBFE3E0, 0x8FD0F5, 0xFFFFFF};
  return std::size_t(level) < std::size(colors) ? Color::FromRgb(colors[std::size_t(level)]) : Color::FromRgb(0);
}

void GameTypeSelector::InitStrokePlay(const CourseConfig::Course& on, StrokePlayType holes) {
  const auto* group = FindHoleGroup(on.strokePlay, holes);
  gameType = GameType::StrokePlay;
  // The hole groups of a course share this id; holeSelection tells them apart.
  serverCourseId = on.strokePlay.id;
  holeSelection = holes;
  trophySection->SetActive(false);
  title->SetText(group ? StrokePlayEntry::DisplayString(holes) : ZuzuStrings::NA());
  ShowBestRound(on);
  if (group) LoadCourseImage(CourseSelectLogic::GetHoleGroupImage(*group, ""));
}

void GameTypeSelector::InitSkillChallenge(const AwardWrapper* award, const CourseConfig::Course& on,
                                          std::size_t challengeIndex) {
  // Throws std::out_of_range if the index is past the last challenge.
  const CourseConfig::Challenge& challenge = on.challenges.at(challengeIndex);
  gameType = GameType::SkillChallenge;
  serverCourseId = challenge.id;
  // Hidden before the load starts, because LoadTrophyImage's callback shows the section once there
  // is an icon.
  trophySection->SetActive(false);
  if (award && IsWon(*award)) LoadTrophyImage(award->award);
  title->SetText(challenge.name);
  ShowBestRound(on);
  LoadCourseImage(challenge.image);
}

void GameTypeSelector::Init(const CCCourse& ofClub, const std::string& text, const std::string& picturePath) {
  course = ofClub;
  gameType = ofClub.gameType;
  title->SetText(text);
  bestRoundParent->SetActive(false);
  trophySection->SetActive(false);
  LoadCourseImage(picturePath);
}

void GameTypeSelector::Init(int challengeIndex, const CCCourse& ofClub, const std::string& text,
                            const std::string& picturePath) {
  skillChallengeIndex = challengeIndex;
  Init(ofClub, text, picturePath);
}

void GameTypeSelector::InitWithStrokePlayType(const CCCourse& ofClub, StrokePlayType holes, const std::string& text,
                                              const std::string& picturePath) {
  holeSelection = holes;
  Init(ofClub, text, picturePath);
}

void GameTypeSelector::LoadCourseImage(const std::string& path) {
  // Without a path, the photo and pictureUrl stay as they were.
  if (path.empty()) return;
  pictureUrl = MediaProvider::GetTabletMediaUrl(path + ".png");
  ImageLoader::Load(this, pictureUrl, coursePhoto);
}

void GameTypeSelector::ShowBestRound(const CourseConfig::Course& on) {
  bestRound->SetText(std::to_string(on.bestRound));
  // A negative value hides the score: -1 shows nothing, 0 shows "0". The figure belongs to the
  // course, so its tiles show the same one.
  bestRoundParent->SetActive(on.bestRound >= 0);
}

void GameTypeSelector::LoadTrophyImage(const PlayerAwardData& award) {
  const auto definition = AwardDefRepository::Find(award.awardKey);
  // An award without a definition leaves the trophy section hidden.
  if (!definition) return;
  trophyGlow->SetColor(ColorOf(award.level));
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(definition->GetMediumIconUrl(award.level)),
                    [this](const std::string&, Texture* icon) {
                      // A null icon keeps the section hidden, so the glow doesn't show without a
                      // trophy.
                      trophy->SetTexture(icon);
                      trophySection->SetActive(icon != nullptr);
                    });
}

void GameTypeSelector::Destroyed() { ImageLoader::Remove(this); }
