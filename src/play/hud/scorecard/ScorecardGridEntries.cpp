#inc LocalizationLogic Extensions StatsLogic CourseLogic Player

static Color ColorOfTee(const std::string& teeCode) {
  return HexColorHelper::HexToRGB(HexColorHelper::GetTeeColor(teeCode));
}

void ScorecardPlayerInfoEntry::Init(const Player& player) {
  userId = player.userId;
  teeColorSprite->SetColor(ColorOfTee(CourseLogic::FindTeeCode(player.userId)));
  playerNameLabel->SetText(player.username);
  playerRankLabel->SetText(LocalizationLogic::TierItemToLocalizedString(player.tier));
  StatsLogic::LoadFlag(this, player, flagTexture);
}

void ScorecardPlayerInfoEntry::EnableExpand() {
  if (expandButton) expandButton->gameObject->SetActive(true);
}

void ScorecardTeeEntry::Init(const CourseData::TeeCode& tee) {
  teeColorLabel->SetText(CourseLogic::TeeColorToName(tee.code));
  teeColorSprite->SetColor(ColorOfTee(tee.code));
}
