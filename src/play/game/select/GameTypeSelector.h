/*
 * Declares a tile that is both display and record of one choice. After one of the initialisers has
 * run, the public fields say what was picked. Title and pictureUrl also let TeeOffPanel repeat the
 * tile's text and photo.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "core/terms/GameType.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "net/records/PlayerAwards.h"
#include "play/world/CourseConfig.h"
#include "state/game/session/StrokePlayType.h"

class TextureWidget;

// The tile of one way to play a course: some of its holes, or a challenge.
class GameTypeSelector final : public TemplateParts {
 public:
  GameTypeSelector();

  void InitStrokePlay(const CourseConfig::Course& on, StrokePlayType holes);
  // `award` may be null, and then no trophy is shown.
  void InitSkillChallenge(const AwardWrapper* award, const CourseConfig::Course& on, std::size_t challengeIndex);
  // For club tournaments. `picturePath` has no file extension.
  void Init(const CCCourse& ofClub, const std::string& text, const std::string& picturePath);
  // Stores the index, then does the same as the overload above.
  void Init(int challengeIndex, const CCCourse& ofClub, const std::string& text, const std::string& picturePath);
  void InitWithStrokePlayType(const CCCourse& ofClub, StrokePlayType holes, const std::string& text,
                              const std::string& picturePath);
  // Changes this tile alone; a former choice needs its own RemoveHighlight.
  void SetHighlight() { selectionSection->SetActive(true); }
  void RemoveHighlight() { selectionSection->SetActive(false); }

  const std::string& Title() const { return title->Text(); }
  // Full address of the photo, empty until a picture path was given.
  std::string pictureUrl;
  // Set for stroke play and challenges of a course; the club initialisers leave it alone.
  std::string serverCourseId;
  StrokePlayType holeSelection = StrokePlayType::Full18;
  GameType gameType = GameType::None;
  // Filled by the club initialisers, empty otherwise.
  std::optional<CCCourse> course;
  int skillChallengeIndex = 0;

 private:
  void Destroyed() override;
  void LoadCourseImage(const std::string& path);
  void ShowBestRound(const CourseConfig::Course& on);
  void LoadTrophyImage(const PlayerAwardData& award);

  Part<GameObject> bestRoundParent{this, "bestRoundParent"};
  Part<GameObject> selectionSection{this, "selectionSection"};
  Part<GameObject> trophySection{this, "trophySection"};
  Part<Label> bestRound{this, "bestRound"};
  Part<Label> title{this, "title"};
  Part<TextureWidget> trophy{this, "trophy"};
  Part<Widget> trophyGlow{this, "trophyGlow"};
  Part<GUIStreamedTexture> coursePhoto{this, "coursePhoto"};
};
