#pragma once
#include <cstdint>
#include <deque>
#include <filesystem>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <string>
#include <vector>

struct Room;
struct Round;

// How a player sees another one.
enum class Tie {
  Friend,
  Stranger,
  Asks,  // to be friends
  Blocked
};

struct Player {
  std::string username;
  std::string email;
  std::string password;  // empty: the account is bound to its device
  std::string deviceId;
  std::string userId;
  int csUserId = 0;
  bool isDisabled = false;
  pugi::xml_document profile;                         // the answer to "GetProfile", inventory included
  std::shared_ptr<Round> round;                       // the game in progress
  std::vector<std::string> events;                    // pushed ones that wait for the next poll, as elements "e"
  std::map<std::string, pugi::xml_document> replies;  // what operations tell them, where something changed it
  Tie firstTie = Tie::Friend;                         // what everybody sees in them to begin with
  std::map<const Player*, Tie> ties;                  // what they see in others since
  std::size_t cardsDrawn = 0;                         // from apparel packs

  Tie TieTo(const Player& other) const;
  bool IsCompany() const { return password.empty() && deviceId.empty(); }  // nobody signs in as them
};

// Who plays here and who is signed in. Kept in memory: every start begins with the accounts of the sample data, and
// those that were remembered.
class World {
 public:
  explicit World(std::filesystem::path data);

  // The accounts that players made here, and sign-in cookies, from one start to the next.
  void Recall(const std::filesystem::path& file);
  void Remember(const std::filesystem::path& file) const;

  const std::filesystem::path data;
  std::vector<std::shared_ptr<Room>> rooms;  // where games with others come about
  pugi::xml_document tournaments, clubs;     // as the sample data begins them and players change them

  std::vector<Player*> Everybody() const;
  Player* FindByName(const std::string& usernameOrId);
  Player* FindByNumber(const std::string& csUserId);
  Player* FindByEmail(const std::string& email);
  Player* FindByDevice(const std::string& deviceId);
  Player& AddPlayer(const std::string& username);

  // Keys that the client holds: a session, a sign-in cookie, a bearer token, a place in the admission queue.
  std::string Issue(const std::string& kind, Player* player);
  bool IsIssued(const std::string& kind, const std::string& key) const;
  Player* FindHolder(const std::string& kind, const std::string& key) const;
  void Revoke(const std::string& kind, const std::string& key);

  void PushEvent(const std::string& element);  // to everybody

 private:
  void Load(const pugi::xml_node& account);

  std::deque<std::unique_ptr<Player>> players;
  std::size_t prepared = 0;  // the first of them are those of the sample data
  int lastNumber = 5000;     // given to a player
  std::map<std::pair<std::string, std::string>, Player*> keys;
  pugi::xml_document newcomer;  // the profile a new account starts with
};

std::int64_t UtcMilliseconds();
std::string RandomId();  // 36 characters, as the client reads ids
std::string ReadCookie(const std::string& header, const std::string& name);
