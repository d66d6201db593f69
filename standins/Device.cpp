/*
 * Talks in lines of text with one local client at a time, and takes typed commands from standard
 * input. A single loop waits for input, cuts it into words and passes them to Hear or Interpret.
 * Replies are queued with a due time and leave from the same loop, so a handler that blocks holds
 * up everything else.
 */
#include "Device.h"

#include <arpa/inet.h>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <fstream>
#include <iostream>
#include <netinet/in.h>
#include <poll.h>
#include <sstream>
#include <sys/socket.h>
#include <unistd.h>
#include <utility>

// The steady clock keeps queued messages on time even if the system's clock is changed.
static double Now() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

int Device::Run(const char* announcement) {
  const int listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof address;
  // The port was left at 0, so the system picks a free one, and getsockname reads back which.
  if (bind(listener, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(listener, 1) != 0 ||
      getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size) != 0) {
    Say("No port is free.");
    return 1;
  }
  // Written only once the socket listens, so whoever reads the port can connect at once. The
  // temporary stream closes the file at the end of the statement.
  std::ofstream(announcement) << ntohs(address.sin_port) << std::endl;
  Say(Help());

  while (!isOver) {
    // Without a client the descriptor is -1, which poll ignores.
    pollfd sources[] = {{STDIN_FILENO, POLLIN, 0}, {listener, POLLIN, 0}, {client, POLLIN, 0}};
    // Waiting at most 20 milliseconds bounds how late a queued message can leave when no input
    // arrives.
    poll(sources, 3, 20);
    if (sources[0].revents) Read(STDIN_FILENO, unreadTyped, true);
    if (sources[1].revents) Accept(listener);
    if (sources[2].revents && client >= 0) Read(client, unreadFromClient, false);
    SendDueMessages();
  }
  return 0;
}

// A restarted client replaces the previous connection.
void Device::Accept(int listener) {
  HangUp();
  client = accept4(listener, nullptr, nullptr, SOCK_CLOEXEC);
}
// Also forgets queued messages and half a received line, so the next client gets nothing meant for
// the previous one.
void Device::HangUp() {
  later.clear();
  unreadFromClient.clear();
  if (client >= 0) close(std::exchange(client, -1));
}

void Device::Read(int from, std::string& unread, bool isTyped) {
  char part[1024];
  const ssize_t size = read(from, part, sizeof part);
  // The end of typed input ends the program, whereas a lost client only ends its connection.
  if (size <= 0) {
    if (isTyped)
      isOver = true;
    else
      HangUp();
    return;
  }
  unread.append(part, std::size_t(size));
  // A read can end in the middle of a line or hold several. After "a b\nc", the words a and b are
  // handled and "c" waits for its newline.
  for (std::size_t end; (end = unread.find('\n')) != unread.npos;) {
    std::istringstream line(unread.substr(0, end));
    unread.erase(0, end + 1);
    Words words;
    for (std::string word; line >> word;) words.push_back(word);
    if (words.empty()) continue;
    if (!isTyped)
      Hear(words);
    else if (words[0] == "quit")
      isOver = true;
    else if (!Interpret(words))
      Say(Help());
  }
}

void Device::Tell(const std::string& line, double seconds) { later.emplace(Now() + seconds, line); }
// Each message is taken out of the queue before it is sent, because a failed Send hangs up and
// clears the queue.
void Device::SendDueMessages() {
  while (!later.empty() && later.begin()->first <= Now()) Send(later.extract(later.begin()).mapped());
}
void Device::Send(const std::string& line) {
  const std::string text = line + "\n";
  // MSG_NOSIGNAL turns a write to a closed connection into an error instead of a signal that would
  // end the process. Without a client the line is dropped.
  if (client >= 0 && send(client, text.data(), text.size(), MSG_NOSIGNAL) < 0) HangUp();
}

void Device::Say(const std::string& text) { std::cout << text << std::endl; }
// A missing word, or one that reads as infinite or not a number, gives the fallback. Text that
// doesn't start with a number gives 0.
double Device::Number(const Words& words, std::size_t i, double otherwise) {
  if (i >= words.size()) return otherwise;
  const double number = std::strtod(words[i].c_str(), nullptr);
  return std::isfinite(number) ? number : otherwise;
}
