#pragma once

// The reason for offering more balls during a game.
enum class BallPurchaseNotification {
  None,
  LastOfType,    // The last ball of the set is in play.
  LastHit,       // The ball is about to wear out.
  BallTakenOut,  // The set is used up, and the default ball is in play.
  Purchase,      // The player has asked.
};
