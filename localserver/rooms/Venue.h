#pragma once
#include "contests/Contests.h"
#include "rooms/Room.h"

// Rooms at the range of a venue, where players hit balls at targets in one game after another. A game is a contest
// whose id is that of the room's game. VENUE.md tells what clients hear, and when.

inline constexpr const char* kVenueCourse = "VelmoraQuillmere_16_DR";
inline constexpr std::int64_t kKeptInVenue = 120'000;  // milliseconds that a place waits while no game ends
enum VenuePhase { kVenueCountdown, kVenuePlay };

// ---- The door
void EnterVenue(GameCall& call, Room& room, int number, pugi::xml_node response);
void AdmitToVenue(World& world, Room& room, int number);  // and company, who need no answer
// With an error, that is what the client of the player hears from now on.
void LeaveVenue(World& world, Room& room, int number, const Fields& data = {}, int error = 0);
void GoOnWithout(World& world, Room& room, const Actor& gone, int error = 0);  // who isn't on the list any longer
void TakeUpVenue(GameCall& call);             // hears of the player again; throws GameError when their place is lost
void StepOutOfVenue(Room& room, int number);  // signed in anew: the place waits for them
void TellWhoIsAway(const World& world, Room& room);           // and who is heard again
Room* FindVenueOf(const World& world, const Player& player);  // where they have a place, and not just an invitation

// ---- The games
const Contest* GameOfVenue(const World& world, const Room& room);  // none while the room waits for players
void BeginVenueGame(World& world, Room& room, std::int64_t begins = 0);
void FitCountdownToGuests(World& world, const Room& room);          // who were invited, and come or have answered
void WaitInVenue(Room& room);                                       // for others, and tells who is there
int CountInVenue(const Room& room);                                 // who have come through the door
std::int64_t AwayFromVenue(const Actor& actor);                     // for how many milliseconds they weren't heard
bool IsAwayFromVenue(const Actor& actor);                           // for so long that nobody counts on them
void TellVenue(const Room& room, const pugi::xml_document& event);  // everybody there
pugi::xml_document DescribeVenueWait(const Room& room);
pugi::xml_document DescribeVenueStart(const Room& room, const Contest& game);
pugi::xml_document DescribeVenuePending(const Contest& game);
pugi::xml_document DescribeVenueReturn(const Room& room, const Contest& game);
pugi::xml_document DescribeVenueColors(const Room& room);
void SetTimeToStart(const Contest& game, pugi::xml_node event);

// ---- The balls
struct VenueBall {
  int score = 0, multiplier = 0;
};
std::vector<VenueBall> BallsOf(const Entrant& entrant);
int BallsInGame(const Contest& game);  // for each player
bool HaveAllHit(const Room& room, const Contest& game);
void LetCompanyHit(World& world, Courses& courses, Room& room, const std::string& gameId);

void AdvanceVenue(World& world, Courses& courses, Room& room);  // with every poll: company comes, answers and plays
