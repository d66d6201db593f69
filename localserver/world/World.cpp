/*
 * Builds the world's players from prepared accounts, finds them by name, number, email, device or
 * identity, and manages the keys issued to them. The constructor sets the newcomer's profile
 * first, because `AddPlayer` gives each new player a copy of it, and `Load` then lays an account's
 * own values over that copy. Keys are stored by their digests only. Finding a player also marks
 * them as seen.
 */
#include "World.h"

#include <algorithm>
#include <openssl/rand.h>
#include <stdexcept>

#include "Prepared.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "play/RoundFile.h"

namespace localserver {

namespace {

template <typename Test>
Player* FindPlayer(const std::deque<std::unique_ptr<Player>>& players, Test test) {
  const auto found = std::find_if(players.begin(), players.end(), [&](const auto& player) { return test(*player); });
  if (found == players.end()) return nullptr;
  (*found)->isSeen = true;
  return found->get();
}

Tie FindTie(const std::string& name) {
  // A missing or unknown name means `Friend`, so an account needs "tie" only if it differs.
  if (name == "alone") return Tie::Alone;
  return name == "asks" ? Tie::Asks : name == "stranger" ? Tie::Stranger : Tie::Friend;
}

Presence FindPresence(const std::string& name) {
  return name == "online" ? Presence::Online : name == "busy" ? Presence::Busy : Presence::Offline;
}

// Attributes and children of `own` replace those with the same name.
void Overlay(pugi::xml_node target, const pugi::xml_node& own) {
  for (const auto attribute : own.attributes()) {
    target.remove_attribute(attribute.name());
    target.append_copy(attribute);
  }
  for (const auto child : own.children()) {
    // Children are replaced whole, not merged. Each name should occur once in `own`, since a
    // second child would replace the first.
    target.remove_child(child.name());
    target.append_copy(child);
  }
}

// Adds a rented club to a sample account. With "inPlaceOf", the rented club replaces that one in the bag.
void AddRental(Player& player, const pugi::xml_node& rental) {
  auto clubs = player.profile.first_child().child("ClubIds");
  const auto replaced = clubs.find_child_by_attribute("ClubId", rental.attribute("inPlaceOf").value());
  Set(replaced, "IsInBag", false);
  auto club = clubs.append_child("e");
  Set(club, "ClubId", rental.attribute("club").value());
  // Only a rental that takes another club's place goes into the bag.
  Set(club, "IsInBag", bool(replaced));
  Set(club, "IsRented", true);
  Set(club, "UtcRentalExpired", rental.attribute("until").value());
  if (replaced) Set(club, "Replaced", rental.attribute("inPlaceOf").value());
}

}  // namespace

// A tie noted for this player comes first. Otherwise the other's `firstTie` decides, unless one of
// the two is `Alone`, which makes them strangers.
Tie Player::TieTo(const Player& other) const {
  if (const auto found = ties.find(&other); found != ties.end()) return found->second;
  return firstTie == Tie::Alone || other.firstTie == Tie::Alone ? Tie::Stranger : other.firstTie;
}

World::World(std::filesystem::path folder) : data(std::move(folder)), translation(data / "server/texts.xml") {
  newcomer.append_child("profile");
  const auto document = LoadPrepared(*this, nullptr, "accounts");
  // Without prepared accounts the world begins empty, with neither crowd nor clubs.
  if (!document) return;
  Overlay(newcomer.first_child(), document->child("accounts").child("newcomer").child("profile"));
  for (const auto account : document->child("accounts").children("account")) Load(account);
  // The crowd is loaded after the accounts, so its players can be modelled on them with "like".
  if (const auto crowd = LoadPrepared(*this, nullptr, "crowd")) {
    for (const auto account : crowd->document_element().children("account")) Load(account).isOfCrowd = true;
  }
  if (auto prepared = LoadPrepared(*this, nullptr, "clubs")) clubs = std::move(*prepared);
}

// Ordered results are used up first, whatever the chance. After that, a chance of 0.25 wins about
// one draw in four, and 0 never wins.
bool World::IsLucky(double chance) {
  if (orderedLuck.empty()) {
    const double drawn = isLasting ? std::random_device{}() : dice();
    return drawn < chance * std::mt19937::max();
  }
  const bool isLucky = orderedLuck.front();
  orderedLuck.pop_front();
  return isLucky;
}

Player& World::Load(const pugi::xml_node& account) {
  Player& player = AddPlayer(account.attribute("username").value());
  player.email = account.attribute("email").value();
  player.password = Password(account.attribute("password").value());
  player.SetDevice(account.attribute("deviceId").value());
  // `AddPlayer` has already given an id and a number; an account replaces them only if it names
  // its own.
  player.userId = account.attribute("userId").as_string(player.userId.c_str());
  player.csUserId = account.attribute("csUserId").as_int(player.csUserId);
  player.isDisabled = account.attribute("disabled").as_bool();
  player.firstTie = FindTie(account.attribute("tie").value());
  player.presence = FindPresence(account.attribute("presence").value());
  player.staysAtClub = account.attribute("staysAtClub").as_bool();
  player.swingDevice = account.attribute("swingDevice").value();
  // The order matters: the model's profile replaces the newcomer's, the account's own values go
  // over it, and rentals join the list of clubs that results. The model must have been loaded
  // before.
  if (const Player* model = FindByName(account.attribute("like").value())) player.profile.reset(model->profile);
  Overlay(player.profile.first_child(), account.child("profile"));
  for (const auto rental : account.children("rental")) AddRental(player, rental);
  const auto profile = player.profile.first_child();
  // Read once the profile is complete. Level 1 counts as having no past.
  player.past = {profile.attribute("Level").as_int(), profile.attribute("AverageScore").as_double(), player.Tier()};
  player.hasPast = player.past.level > 1;
  constexpr std::int64_t kMonth = 30 * 86'400'000LL;  // bots have risen one level a month
  // A bot of level 12 has been a member for 12 * 30 = 360 days.
  if (player.hasPast && player.IsBot()) Set(profile, "MemberSince", UtcMilliseconds() - player.past.level * kMonth);
  if (auto round = ReadRound(account.child("round"))) player.round = std::make_shared<Round>(std::move(*round));
  return player;
}

std::vector<Player*> World::PlayersWhere(bool isOfCrowd) const {
  std::vector<Player*> found;
  for (const auto& player : players) {
    if (player->isOfCrowd == isOfCrowd) found.push_back(player.get());
  }
  return found;
}
std::vector<Player*> World::Everybody() const { return PlayersWhere(false); }
std::vector<Player*> World::Crowd() const { return PlayersWhere(true); }

// Ids must match exactly, names in any case. Comparing the lengths first saves converting most
// names.
Player* World::FindByName(const std::string& usernameOrId) {
  const std::string name = LowerCase(usernameOrId);
  return FindPlayer(players, [&](const Player& player) {
    return player.userId == usernameOrId ||
           (player.username.size() == name.size() && LowerCase(player.username) == name);
  });
}

Player* World::FindByNumber(const std::string& csUserId) {
  return FindPlayer(players, [&](const Player& player) { return std::to_string(player.csUserId) == csUserId; });
}

Player* World::FindByEmail(const std::string& email) {
  // Accounts without an email must not be found by an empty one.
  return FindPlayer(players, [&](const Player& player) { return !email.empty() && player.email == email; });
}

Player* World::FindByDevice(const std::string& deviceId) {
  return FindPlayer(players, [&](const Player& player) { return player.HasDevice(deviceId); });
}

Player* World::FindByIdentity(const std::string& provider, const std::string& token) {
  // The provider is part of the digest, so the same token from another provider finds nobody.
  const std::string digest = Digest(provider + ' ' + token);
  return token.empty() ? nullptr
                       : FindPlayer(players, [&](const Player& player) { return player.identityDigest == digest; });
}

Player& World::AddPlayer(const std::string& username) {
  int lastNumber = 5000;
  // Accounts can bring their own numbers, so the highest is sought each time. The first number
  // given is at least 5001.
  for (const auto& other : players) lastNumber = std::max(lastNumber, other->csUserId);
  Player& player = *players.emplace_back(std::make_unique<Player>());
  player.username = username;
  player.userId = RandomId();
  player.csUserId = lastNumber + 1;
  player.profile.append_copy(newcomer.first_child());
  return player;
}

// Only the caller gets the key itself. The kind is part of the entry, so a key of one kind is
// unknown under another. With a null player the key is issued but has no holder: `IsIssued`
// accepts it, and `FindHolder` returns null.
std::string World::Issue(const std::string& kind, Player* player) {
  std::string key = RandomId();
  keys[{kind, Digest(key)}] = player;
  return key;
}

bool World::IsIssued(const std::string& kind, const std::string& key) const {
  return keys.contains({kind, Digest(key)});
}

Player* World::FindHolder(const std::string& kind, const std::string& key) const {
  const auto found = keys.find({kind, Digest(key)});
  if (found == keys.end() || !found->second) return nullptr;
  found->second->isSeen = true;
  return found->second;
}

void World::Revoke(const std::string& kind, const std::string& key) { keys.erase({kind, Digest(key)}); }

// Reaches everyone, the crowd included.
void World::PushEvent(const std::string& element) {
  for (const auto& player : players) player->events.push_back(element);
}

std::string RandomId() {
  std::string bytes(16, '\0');
  // These ids also serve as keys, so they come from OpenSSL's generator, and a failure throws
  // instead of returning zeros.
  if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), 16) != 1)
    throw std::runtime_error("no random numbers");
  std::string id = ToHex(bytes);
  // The positions count the dashes already inserted, so they must rise. 32 digits become groups of
  // 8, 4, 4, 4 and 12.
  for (const std::size_t dash : {8, 13, 18, 23}) id.insert(dash, "-");
  return id;
}

// In "a=1; b=2" the name "b" gives "2". The first match counts, and a missing cookie reads like an
// empty one.
std::string ReadCookie(const std::string& header, const std::string& name) {
  for (std::size_t start = 0; start < header.size();) {
    const auto end = std::min(header.find(';', start), header.size());
    std::string piece = header.substr(start, end - start);
    piece.erase(0, piece.find_first_not_of(' '));
    // The "=" belongs to the comparison, or "id" would also match "idle=1".
    if (piece.starts_with(name + "=")) return piece.substr(name.size() + 1);
    start = end + 1;
  }
  return {};
}

}  // namespace localserver
