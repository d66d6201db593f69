#pragma once
#include "contests/Contests.h"
#include "rooms/Room.h"

namespace localserver {

// Rooms at the range of a venue, where players hit balls at targets in one game after another. A game is a contest
// whose id is that of the room's game. VENUE.md tells what clients hear, and when.

inline constexpr const char* kVenueCourse = "VelmoraQuillmere_16_DR";
inline constexpr std::int64_t kKeptInVenue = 120'000;  // milliseconds; an absent player's place is kept between games
enum VenuePhase { kVenueCountdown, kVenuePlay };

// ---- Entering and leaving
void EnterVenue(GameCall& call, Room& room, int number, pugi::xml_node response);
void AdmitToVenue(World& world, Room& room, int number);  // also used for bots
// With an `error`, later requests with the player's session key fail with this code.
void LeaveVenue(World& world, Room& room, int number, const Fields& data = {}, int error = 0);
void ContinueWithout(World& world, Room& room, const Actor& gone, int error = 0);  // after the actor has been removed
void MarkPresentInVenue(GameCall& call);         // marks the player as present; throws GameError if the place is lost
void MarkAwayFromVenue(Room& room, int number);  // at a new sign-in; the place is kept
void AnnouncePresence(const World& world, Room& room);        // and who has returned
Room* FindVenueOf(const World& world, const Player& player);  // ignores pending invitations

// ---- Games
const Contest* GameOfVenue(const World& world, const Room& room);  // none while the room waits for players
void BeginVenueGame(World& world, Room& room, std::int64_t begins = 0);
void FitCountdownToGuests(World& world, const Room& room);          // waits for invited players until they answer
void WaitInVenue(Room& room);                                       // until another player comes
int CountInVenue(const Room& room);                                 // players who have entered
std::int64_t AwayFromVenue(const Actor& actor);                     // milliseconds without a sign of the player
bool IsAwayFromVenue(const Actor& actor);                           // long enough to be reported as away
void TellVenue(const Room& room, const pugi::xml_document& event);  // everybody there
pugi::xml_document DescribeVenueWait(const Room& room);
pugi::xml_document DescribeVenueStart(const Room& room, const Contest& game);
pugi::xml_document DescribeVenuePending(const Contest& game);
pugi::xml_document DescribeVenueReturn(const Room& room, const Contest& game);
pugi::xml_document DescribeVenueColors(const Room& room);
void SetTimeToStart(const Contest& game, pugi::xml_node event);

// ---- Balls
struct VenueBall {
  int score = 0, multiplier = 0;
};
std::vector<VenueBall> BallsOf(const Entrant& entrant);
int BallsInGame(const Contest& game);  // for each player
bool HaveAllHit(const Room& room, const Contest& game);
void HitForBots(World& world, Courses& courses, Room& room, const std::string& gameId);

void AdvanceVenue(World& world, Courses& courses, Room& room);  // at every poll; lets bots join and play

}  // namespace localserver
