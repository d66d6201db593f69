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

struct Contest;
struct Match;
struct Room;
struct Round;
enum class Mood : int;

// How a player sees another one.
enum class Tie {
  Friend,
  Stranger,
  Asks,  // to be friends
  Blocked,
  Alone  // only to begin with: a stranger to everybody, and everybody to them
};

enum class Presence { Offline, Online, Busy };

// What somebody was when they came here.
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
  std::string identityProvider, identityDigest;  // who another service says they are
  std::string deviceDigest;                      // the id itself opens the account, so it is never kept
  std::string userId;
  int csUserId = 0;
  bool isDisabled = false;
  KeptDocument profile;                           // the answer to "GetProfile", inventory included
  std::shared_ptr<Round> round;                   // the game in progress
  std::shared_ptr<Round> training;                // beside it, so that no saved game is lost
  std::vector<std::shared_ptr<Round>> laidAside;  // those that count, while they play something else; the last first
  std::vector<std::string> events;                // pushed ones that wait for the next poll, as elements "e"
  std::vector<std::string> missed;                // what happened while their client was silent
  std::vector<std::string> news;                  // events that outlast the server, since nothing else tells of them
  std::map<std::string, KeptDocument> replies;    // what operations tell them, where something changed it
  Tie firstTie = Tie::Friend;                     // what everybody sees in them to begin with
  std::map<const Player*, Tie> ties;              // what they see in others since
  Presence presence = Presence::Offline;
  std::int64_t lastCall = 0;                          // when their client was last heard
  std::string swingDevice;                            // that company plays with
  std::map<std::string, std::string> deviceSessions;  // by the device's number
  bool staysAtClub = false;                           // company that enters only its club's contests
  Mood mood{};                                        // of company
  std::size_t cardsDrawn = 0;                         // from apparel packs
  bool hasChestToSee = false;                         // it is open, and their client shows it now
  bool isOnCourse = false;                            // from the set-up of a game until their client is in the menu

  // Events that each of their clients has yet to take, by its key.
  std::map<std::string, std::vector<std::string>> unheard;

  std::int64_t searchedSince = 0;  // for somebody to play with; 0: they don't
  bool hasPast = false;            // the sample's progress is theirs
  Past past;
  std::map<int, FinishedRound> career;  // the last that they have finished here: `play/Career.h`
  std::string picture;                  // that they uploaded
  bool isOfCrowd = false;
  mutable bool isSeen = true;  // a call has asked for them, and may have changed them

  const char* Tier() const { return profile.first_child().attribute("TierName").as_string("Hack"); }
  Tie TieTo(const Player& other) const;
  bool IsGuest() const { return password.IsNone() && identityProvider.empty(); }  // lost with the device
  bool IsCompany() const { return IsGuest() && deviceDigest.empty(); }            // nobody signs in as them
  bool PlaysWithAnybody() const { return IsCompany() && !staysAtClub; }
  bool HasDevice(const std::string& id) const { return Digest(id) == deviceDigest; }
  void SetIdentity(const std::string& provider, const std::string& token) {
    identityProvider = provider;
    identityDigest = Digest(provider + ' ' + token);
  }
  void SetDevice(const std::string& id) { deviceDigest = id.empty() ? "" : Digest(id); }
};

// A game with others that has begun, for those who want to play it again.
struct PastGame {
  std::string id, name;
  int pool = 0;
  std::vector<Player*> players;
};

// Who plays here and who is signed in. It begins as the sample data has it.
class World {
 public:
  explicit World(std::filesystem::path data);

  const std::filesystem::path data;
  const Translation translation;
  std::vector<std::shared_ptr<Room>> rooms;  // where games with others come about
  std::vector<std::shared_ptr<Match>> matches;
  bool hasCompany = true;                           // that plays with whoever wants to
  KeptDocument clubs;                               // as the sample data begins them and players change them
  std::map<std::string, std::string> clubPictures;  // that their officers uploaded, by name
  int lastClub = 0;                                 // the highest number that a founded one has had
  std::int64_t nextClubAnswer = 0;                  // when company looks again at who wants to join its clubs

  std::vector<std::shared_ptr<Contest>> contests;  // `contests/README.md`
  pugi::xml_document plans;                        // of those that come by themselves
  std::int64_t began = 0;                          // when this world was new; 0: it hasn't had a call yet
  std::int64_t monday = 4 * 86'400'000;            // any one, at midnight: the schedule's weeks are counted from it

  std::deque<Fields> orderedShots;                     // where the next strokes are to end
  std::string orderedHoles;                            // that rounds have, whatever is asked for: "hole_1"
  std::deque<bool> orderedLuck;                        // how the next draws end
  std::deque<PastGame> pastGames;                      // the last one first
  std::deque<std::pair<std::string, int>> lostPlaces;  // in the venue: the last keys, and how their clients learn of it
  std::string address;                                 // of its files: "http://127.0.0.1:41231"
  bool isLasting = false;                              // kept from one start to the next

  std::vector<Player*> Everybody() const;
  std::vector<Player*> Crowd() const;  // company that is met only where many play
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
  bool IsLucky(double chance);                 // A server for tests, which keeps nothing, draws the same every time.

 private:
  Player& Load(const pugi::xml_node& account);
  std::vector<Player*> PlayersWhere(bool isOfCrowd) const;

  std::deque<std::unique_ptr<Player>> players;
  pugi::xml_document newcomer;  // the profile a new account starts with
  std::mt19937 dice;
};

std::string RandomId();  // 36 characters, as the client reads ids
std::string ReadCookie(const std::string& header, const std::string& name);
