#pragma once

class Node;

// The account with all its characters goes after two questions. Nothing in the game opens it.
Node* createAccountDeleteDlg(Node* parent);
// The second question, to which the first one leads.
Node* createAccountDeleteConfirmDlg(Node* parent);
