/*
 * Carries newline-terminated text over a TCP connection to the loopback address. A failed
 * connection, a failed send or the other side's end closes the link, so callers check IsOpen()
 * instead of error codes.
 */
#include "engine/outside/LocalLink.h"

#include <arpa/inet.h>
#include <array>
#include <cerrno>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>
#include <utility>

LocalLink::LocalLink(int port) : socket(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(std::uint16_t(port));
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  if (IsOpen() && connect(socket, reinterpret_cast<const sockaddr*>(&address), sizeof address) != 0) Close();
}
LocalLink::~LocalLink() { Close(); }

void LocalLink::Close() {
  if (IsOpen()) close(std::exchange(socket, -1));
}

void LocalLink::Send(const std::string& line) {
  if (!IsOpen()) return;
  const std::string text = line + "\n";
  // A partly sent line also closes the link, since the next line would otherwise be joined to the
  // fragment. MSG_NOSIGNAL prevents a SIGPIPE if the program has ended.
  if (send(socket, text.data(), text.size(), MSG_NOSIGNAL | MSG_DONTWAIT) != ssize_t(text.size())) Close();
}

std::vector<std::string> LocalLink::Receive() {
  std::array<char, 4096> part;
  while (IsOpen()) {
    const ssize_t size = recv(socket, part.data(), part.size(), MSG_DONTWAIT);
    if (size < 0 && (errno == EAGAIN || errno == EINTR)) break;
    // Zero means that the other side has closed; complete lines received before are still returned
    // below.
    if (size <= 0) Close();
    if (size > 0) unread.append(part.data(), std::size_t(size));
    // The limit is 64 * 200 = 12800 bytes, so the fourth full part of 4096 in one call exceeds it.
    if (unread.size() > mostUnread) Close();
  }
  std::vector<std::string> lines;
  for (std::size_t end; (end = unread.find('\n')) != unread.npos; unread.erase(0, end + 1)) {
    if (end <= longestLine) lines.push_back(unread.substr(0, end));
  }
  if (unread.size() > longestLine) Close();
  return lines;
}
