/*
 * Maps the result of a shot to its records. BaseHitBallData::Fields first runs the session
 * update's Fields for the turn and the scores, then adds the ball's path, its final position and
 * the player's gains. The remote and local records call it in turn and add the swing or the
 * remaining aids. Fields is not virtual, so it must be called on the concrete type; through a
 * reference to the base, the added fields would be missed.
 */
#include "net/records/HitBallData.h"

void FriendTopScore::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("ImageUrl", imageUrl);
  f.Attribute("Score", score);
}

void BaseHitBallData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("GameFrames", gameFrames);
  f.Attribute("GameFps", gameFps);
  f.Attribute("GamePath", gamePath);
  f.Attribute("GameEvents", gameEvents);
  f.Attribute("ShotTime", shotTime);
  f.Attribute("PhysxVersion", physxVersion);
  f.Attribute("Orientation", orientation);
  f.Attribute("Surface", surface);
  f.Attribute("NewSurface", newSurface);
  // Kept as a whole number: 1250 is 12.5 feet, which DistanceFeet() returns.
  f.Attribute("Distance", distance);
  // The whole vector is one attribute, unlike the aim position of a remote shot, which has one
  // attribute per axis.
  f.Attribute("EndPosition", VectorText{endPosition});
  f.Attribute("FinalSurfaceDepth", finalSurfaceDepth);
  f.Attribute("FootAngle", footAngle);
  f.Attribute("FinalLieAngle", finalLieAngle);
  f.Attribute("ResultAction", resultAction);
  f.Attribute("Penalty", penalty);
  f.Attribute("IsBallLost", isBallLost);
  f.Attribute("IsBallLostButFound", isBallLostButFound);
  f.Attribute("GIR", isGIR);
  f.Attribute("Fairway", isFairway);
  f.Attribute("Putts", putts);
  f.Attribute("IsHoleForfeit", isHoleForfeit);
  f.Attribute("HoleScore", holeScore);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("GSActorNr", gsActorNr);
  f.Attribute("NextShotPotential", nextShotPotential);
  f.Attribute("IsBattleOver", isBattleOver);
  f.List("FriendsTopScores", "e", friendTopScores);
  f.Attribute("ShotScore", shotScore);
  f.Attribute("StreakMultiplier", streakMultiplier);
  f.Attribute("Target", target);
  f.Attribute("Ring", ring);
  f.Attribute("Segment", segment);
  f.Attribute("BallId", ballId);
  f.Attribute("BallCount", ballCount);
  f.Attribute("BallDegradation", ballDegradation);
  f.Attribute("BallRevision", ballRevision);
  f.Attribute("BallEffectCode", ballEffectCode);
  f.Attribute("BallEffectSubCode", ballEffectSubCode);
  f.Attribute("BallEffectCount", ballEffectCount);
  f.Attribute("Experience", experience);
  // Unlike the player's own experience above, this total is 64 bits wide.
  f.Attribute("CountryClubExperience", countryClubExperience);
  f.List("Awards", "e", awards);
  f.List("NewLevelMessages", "e", newLevelMessages);
  f.List("NewTierMessages", "e", newTierMessages);
  // The order of words differs between the XML name and the member, so a search for one does not
  // find the other.
  f.List("CountryClubNewLevelMessages", "e", newCountryClubLevelMessages);
}

void RemoteHitBallData::Fields(XmlFields& f) {
  BaseHitBallData::Fields(f);
  f.Attribute("ClubId", clubId);
  f.Attribute("SwingType", swingType);
  f.Attribute("Power", power);
  f.Attribute("Accuracy", accuracy);
  f.Attribute("DrawFade", drawFade);
  // Read through a function so that the case of the letters does not matter. A name that matches
  // no region gives None, even if the member held another value before.
  f.Attribute("AccuracyRegion", [this](const std::string& name) {
    accuracyRegion = FindEnumIgnoringCase<AccuracyRegion>(name).value_or(AccuracyRegion::None);
  });
  f.Attribute("AimXPos", aimPos.x);
  f.Attribute("AimYPos", aimPos.y);
  f.Attribute("AimZPos", aimPos.z);
}

// Used for the optional result inside a LocalHitBallData; userId tells whose challenge it was.
void HioChallengeResult::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("HasWon", hasWon);
  f.Attribute("HoleNumber", holeNumber);
  f.Attribute("Payout", payout);
  f.Attribute("Type", type);
}

void LocalHitBallData::Fields(XmlFields& f) {
  BaseHitBallData::Fields(f);
  f.Attribute("P", p);
  f.Attribute("RuvizuDidShotsLeft", ruvizuDidShotsLeft);
  f.Attribute("DoraVezShotsLeft", doraVezShotsLeft);
  f.Attribute("CountSpeedUpBoost", countSpeedUpBoost);
  f.Attribute("CountSpeedUpBoostPlus", countSpeedUpBoostPlus);
  f.Attribute("CountSpeedUpBoostUltra", countSpeedUpBoostUltra);
  f.Attribute("SpeedUpBoostShotsLeft", speedUpBoostShotsLeft);
  f.Attribute("SpeedUpBoostPlusShotsLeft", speedUpBoostPlusShotsLeft);
  f.Attribute("SpeedUpBoostUltraShotsLeft", speedUpBoostUltraShotsLeft);
  // This and the message are optional members, so test them before use.
  f.Element("HioChallengeResult", hioChallengeResult);
  f.Element("Message", message);
  // An element with the same name as the attribute that the base reads. The attribute goes to
  // nextShotPotential and this element to resultStatus, so the two can differ.
  f.Element("NextShotPotential", resultStatus);
}
