#pragma once
#include <cstdint>
#include <deque>
#include <filesystem>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <random>
#include <string>
#include <vector>

#include "Password.h"
#include "Translation.h"
#include "common/Clock.h"
#include "common/KeptDocument.h"
#include "http/Http.h"

namespace localserver {

struct Contest;
struct Match;
struct Room;
struct Round;
enum class Mood : int;

// How a player sees another one.
enum class Tie {
  Friend,
  Stranger,
  Asks,  // has asked to be friends
  Blocked,
  Alone  // only as `firstTie`: a stranger to everybody, in both directions
};

enum class Presence { Offline, Online, Busy };

// A player's progress when the world began.
struct Past {
  int level = 1;
  double average = 0;
  std::string tier;
};

struct FinishedRound {
  std::string packed;
  bool isChallenge = false;
};

struct Player {
  std::string username;
  std::string email;
  Password password;                             // none: the account is bound to its device
  std::string identityProvider, identityDigest;  // the player's account at another service
  std::string deviceDigest;                      // only a digest, since the id itself opens the account
  std::string userId;
  int csUserId = 0;
  bool isDisabled = false;
  KeptDocument profile;                           // the answer to "GetProfile", inventory included
  std::shared_ptr<Round> round;                   // the game in progress
  std::shared_ptr<Round> training;                // apart from `round`, so that a saved game isn't lost
  std::vector<std::shared_ptr<Round>> laidAside;  // interrupted rounds that count; the last one is resumed first
  std::vector<std::string> events;                // waiting for the next poll, as elements "e"
  std::vector<std::string> missed;                // events from while the client was silent
  std::vector<std::string> news;                  // events that survive a restart, since nothing else reports them
  std::map<std::string, KeptDocument> replies;    // stored replies by operation, where they differ from the sample
  Tie firstTie = Tie::Friend;                     // how everybody sees this player at first
  std::map<const Player*, Tie> ties;              // how this player sees others, where that has changed
  Presence presence = Presence::Offline;
  std::int64_t lastCall = 0;                          // time of the client's last call
  std::string swingDevice;                            // only for bots
  std::map<std::string, std::string> deviceSessions;  // by the device's number
  bool staysAtClub = false;                           // a bot that enters only its club's contests
  Mood mood{};                                        // only for bots
  std::size_t cardsDrawn = 0;                         // from apparel packs
  bool hasChestToSee = false;                         // an opened chest that the player may not have seen
  bool isOnCourse = false;                            // from the set-up of a game until their client is in the menu

  // Events that each client of the player has yet to fetch, by client key.
  std::map<std::string, std::vector<std::string>> unheard;

  std::int64_t searchedSince = 0;  // when the search for an opponent began; 0: no search
  bool hasPast = false;            // a sample account with progress in `past`
  Past past;
  std::map<int, FinishedRound> career;  // the last rounds finished here: `play/Career.h`
  std::string picture;                  // uploaded by the player
  bool isOfCrowd = false;
  mutable bool isSeen = true;  // looked up by a call, which may have changed the player

  const char* Tier() const { return profile.first_child().attribute("TierName").as_string("Hack"); }
  Tie TieTo(const Player& other) const;
  bool IsGuest() const { return password.IsNone() && identityProvider.empty(); }  // the account is lost with the device
  bool IsBot() const { return IsGuest() && deviceDigest.empty(); }                // played by the server
  bool PlaysWithAnybody() const { return IsBot() && !staysAtClub; }
  bool HasDevice(const std::string& id) const { return Digest(id) == deviceDigest; }
  void SetIdentity(const std::string& provider, const std::string& token) {
    identityProvider = provider;
    identityDigest = Digest(provider + ' ' + token);
  }
  void SetDevice(const std::string& id) { deviceDigest = id.empty() ? "" : Digest(id); }
};

// A multiplayer game that has begun, kept for a rematch.
struct PastGame {
  std::string id, name;
  int pool = 0;
  std::vector<Player*> players;
};

// The server's state: players, sign-ins, rooms, clubs and contests. A new world begins with the sample data.
class World {
 public:
  explicit World(std::filesystem::path data);

  const std::filesystem::path data;
  const Translation translation;
  std::vector<std::shared_ptr<Room>> rooms;  // where players gather for a game
  std::vector<std::shared_ptr<Match>> matches;
  bool hasBots = true;                              // bots join games
  KeptDocument clubs;                               // from the sample data, with the players' changes
  std::map<std::string, std::string> clubPictures;  // uploaded by club officers, by name
  int lastClub = 0;                                 // highest number given to a founded club
  std::int64_t nextClubAnswer = 0;                  // when bots next answer requests to join its clubs

  std::vector<std::shared_ptr<Contest>> contests;  // `contests/README.md`
  pugi::xml_document plans;                        // the schedule that contests are created from
  std::int64_t began = 0;                          // when this world was created; 0 before its first call
  std::int64_t monday = 4 * 86'400'000;            // any Monday at midnight, from which the schedule counts its weeks

  std::deque<Fields> orderedShots;                     // overrides where the next strokes end
  std::string orderedHoles;                            // overrides the holes of rounds: "hole_1"
  std::deque<bool> orderedLuck;                        // overrides the next draws
  std::deque<PastGame> pastGames;                      // the last one first
  std::deque<std::pair<std::string, int>> lostPlaces;  // venue sessions that ended, with the error for their clients
  std::string address;                                 // base URL of the server's files: "http://127.0.0.1:41231"
  bool isLasting = false;                              // saved to a file

  std::vector<Player*> Everybody() const;
  std::vector<Player*> Crowd() const;  // bots that appear only in large contests
  Player* FindByName(const std::string& usernameOrId);
  Player* FindByNumber(const std::string& csUserId);
  Player* FindByEmail(const std::string& email);
  Player* FindByIdentity(const std::string& provider, const std::string& token);
  Player* FindByDevice(const std::string& deviceId);
  Player& AddPlayer(const std::string& username);

  // Keys that the client holds: a session, a sign-in cookie, a bearer token, a place in the admission queue.
  std::string Issue(const std::string& kind, Player* player);
  bool IsIssued(const std::string& kind, const std::string& key) const;
  Player* FindHolder(const std::string& kind, const std::string& key) const;
  void Revoke(const std::string& kind, const std::string& key);

  using Keys = std::map<std::pair<std::string, std::string>, Player*>;  // by kind and digest
  Keys keys;

  void PushEvent(const std::string& element);  // to everybody
  bool IsLucky(double chance);                 // repeatable in a world that isn't saved, for tests

 private:
  Player& Load(const pugi::xml_node& account);
  std::vector<Player*> PlayersWhere(bool isOfCrowd) const;

  std::deque<std::unique_ptr<Player>> players;
  pugi::xml_document newcomer;  // the profile a new account starts with
  std::mt19937 dice;
};

std::string RandomId();  // 36 characters, as the client reads ids
std::string ReadCookie(const std::string& header, const std::string& name);

}  // namespace localserver
