#pragma once

// What the tower challenge gives and sells in a day.
namespace ClimbTowerRules {

constexpr int awardsOfDay = 3;

// Each battle takes a ticket. They are sold for gold, one at a time.
constexpr int ticketsOfDay = 5, purchasesOfDay = 5, mostTickets = 30;
constexpr unsigned ticketPrice = 300;

constexpr int firstQuickFloor = 101;
constexpr int quickBattlesOfDay(bool hasMonthlyCard) {
    return hasMonthlyCard ? 50 : 5;
}

}  // namespace ClimbTowerRules
